import { Image as CachedImage } from 'expo-image';
import { useRef } from 'react';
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
  const reported = useRef('');
  const report = (source: { url: string; width: number; height: number }) => {
    // Once: a picture whose box takes its shape loads again in that box, and its rounded size could go on changing. In a
    // recycled row, the first report can still be that of the previous `uri`.
    if (reported.current !== source.url) onLoad?.(source);
    reported.current = source.url;
  };
  return (
    <CachedImage
      source={uri}
      recyclingKey={uri}
      contentFit={fit}
      contentPosition={align}
      transition={120}
      onLoad={({ source }) => report(source)}
      onError={onError}
      accessible={Boolean(label)}
      accessibilityLabel={label ?? ''}
      style={style}
    />
  );
}
