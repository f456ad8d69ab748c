import { Image as CachedImage } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';

export interface ImageProps {
  uri: string;
  /** 'scale-down' shows the whole picture, and never larger than it is. */
  fit: 'cover' | 'contain' | 'fill' | 'scale-down';
  /** The edge that a picture narrower than its box keeps to; it is centred without one. */
  align?: 'left' | 'right';
  /** Accessibility label; without one the picture is decorative. */
  label?: string;
  style: StyleProp<ImageStyle>;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
}

/** A remote picture that is safe in a recycled row: it never shows the previous `uri` while the next one loads. */
export function Image({ uri, fit, align, label, style, onLoad, onError }: ImageProps) {
  return (
    <CachedImage
      source={uri}
      recyclingKey={uri}
      contentFit={fit}
      contentPosition={align}
      transition={120}
      onLoad={onLoad && (({ source }) => onLoad(source))}
      onError={onError}
      accessible={Boolean(label)}
      accessibilityLabel={label ?? ''}
      style={style}
    />
  );
}
