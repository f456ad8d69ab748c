import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

/** A line above the camera: what the codes are for. */
export function CameraMessage({ text }: { text: string | undefined }) {
  return text ? (
    <Text variant="title" style={styles.message}>
      {text}
    </Text>
  ) : null;
}

export function Finder({ hasCorners }: { hasCorners: boolean }) {
  const { width } = useWindowDimensions();
  const size = width / 20;
  return (
    <View style={styles.middle} pointerEvents="none">
      <View style={[styles.finder, { width: width / 2, height: width / 2 }]} />
      <View style={styles.middle}>
        <View style={{ width: (width * 2) / 3, height: (width * 2) / 5 }}>
          {hasCorners &&
            Object.entries(corners).map(([place, edges]) => (
              <View key={place} style={[styles.corner, edges, { width: size, height: size }]} />
            ))}
        </View>
      </View>
    </View>
  );
}

export function LockPanel({ onPress }: { onPress: () => void }) {
  const { width } = useWindowDimensions();
  return (
    <Touchable aria-label="Touch to scan" onPress={onPress} style={[styles.middle, styles.locked]}>
      <Icon name="lock-closed" size={width / 2} color={colors.textSoft} />
      <Text variant="large" tone="onBrand" center>
        Touch to scan
      </Text>
    </Touchable>
  );
}

export function NoCamera({ isRefused, onAllow }: { isRefused: boolean; onAllow: () => void }) {
  return (
    <View style={[styles.middle, styles.noCamera]}>
      <Icon name="camera-outline" size={48} color={colors.border} />
      <Text variant="large" tone="onBrand" center>
        {isRefused ? 'The app has no access to the camera yet.' : 'There is no camera to scan with.'}
      </Text>
      <Text tone="onBrandSoft" center style={styles.hint}>
        You can enter the barcode by hand.
      </Text>
      {isRefused && <Button title="Allow the camera" onPress={onAllow} />}
    </View>
  );
}

const corners = {
  topLeft: { top: 0, left: 0, borderTopWidth: 1, borderLeftWidth: 1 },
  topRight: { top: 0, right: 0, borderTopWidth: 1, borderRightWidth: 1 },
  bottomLeft: { bottom: 0, left: 0, borderBottomWidth: 1, borderLeftWidth: 1 },
  bottomRight: { bottom: 0, right: 0, borderBottomWidth: 1, borderRightWidth: 1 },
};

const styles = StyleSheet.create({
  message: { padding: space(3), backgroundColor: colors.card },
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  finder: { borderWidth: 5, borderColor: colors.finder, borderRadius: space(1) },
  corner: { position: 'absolute', borderColor: colors.finder },
  locked: { gap: space(2), backgroundColor: colors.dim },
  noCamera: { gap: space(2), paddingHorizontal: space(16) },
  hint: { marginBottom: space(2) },
});
