import { StyleSheet, View } from 'react-native';
import type { ImageProps } from './Image';

// expo-image renders each picture four times in the browser, gives it a layer to fade in on, and has no prop for
// `decoding`. Together they stall a scrolling grid of photos.
export function Image({ uri, fit, align, label, style, onLoad, onError }: ImageProps) {
  return (
    <View style={[styles.frame, style]}>
      <img
        key={uri}
        src={uri}
        alt={label ?? ''}
        decoding="async"
        draggable={false}
        onLoad={onLoad && (({ currentTarget: img }) => onLoad({ width: img.naturalWidth, height: img.naturalHeight }))}
        onError={onError}
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: fit, objectPosition: align }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
