import { Image as BundledImage, type ImageStyle, type StyleProp } from 'react-native';
import { Image, type ImageProps } from '@/platform/ui/Image';

/** A tenant's logo. Unlike a `Picture` it has no background and no placeholder: without an address it is not rendered. */
export function Logo({ uri, label = 'Logo', ...image }: Omit<ImageProps, 'uri' | 'fit'> & { uri: string | undefined }) {
  return uri ? <Image {...image} uri={uri} fit="contain" label={label} /> : null;
}

const productLogo: number = require('../../../assets/icon-foreground.png');

/** The app's own logo, which is square and white unless a colour is given. */
export function ProductLogo({ color, label, style }: { color?: string; label?: string; style: StyleProp<ImageStyle> }) {
  return (
    <BundledImage
      source={productLogo}
      resizeMode="contain"
      tintColor={color}
      accessibilityLabel={label}
      style={style}
    />
  );
}
