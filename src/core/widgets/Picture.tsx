import { useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { ImageConsts } from '@/core/constants/pictures';
import { colors, radius } from '@/core/theme';
import { Image, type ImageProps } from '@/platform/ui/Image';

interface PictureProps {
  uri?: string | null;
  /** Width and height; `style` gives any other shape. */
  size?: number;
  style?: StyleProp<ImageStyle>;
  /** Shown when there is no picture, or it doesn't load. */
  fallback?: string;
  fit?: ImageProps['fit'];
  /** Called with the aspect ratio once the picture has loaded. */
  onShape?: (ratio: number) => void;
  onError?: () => void;
  /** Accessibility label; without one the picture is decorative. */
  label?: string;
}

export function Picture({
  uri,
  size = 56,
  style,
  fallback = ImageConsts.imgNotAvail,
  fit = 'cover',
  onShape,
  onError,
  label,
}: PictureProps) {
  const [failed, setFailed] = useState<string>();
  const shown = uri && uri !== failed ? uri : fallback;
  return (
    <Image
      uri={shown}
      fit={fit}
      label={label}
      onLoad={onShape && (({ width, height }) => onShape(width / height || 1))}
      onError={() => {
        setFailed(uri ?? undefined);
        onError?.();
      }}
      style={[styles.picture, style ?? { width: size, height: size }]}
    />
  );
}

const styles = StyleSheet.create({
  picture: { borderRadius: radius.control, backgroundColor: colors.field },
});
