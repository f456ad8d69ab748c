import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Button } from './Button';
import { Text } from './Text';

interface RetryBannerProps {
  message: string;
  onRetry: () => void;
  isRetrying?: boolean;
  /** Adds a margin, for a page without padding of its own. */
  inset?: boolean;
}

/** A failed load on a screen that stays usable without it. Renders nothing without a message. */
export function RetryBanner({ message, onRetry, isRetrying, inset }: RetryBannerProps) {
  if (!message) return null;
  return (
    <View style={[styles.banner, inset && styles.inset]}>
      <Text role="status" tone="danger" style={styles.message}>
        {message}
      </Text>
      <Button kind="text" title="Try again" busy={isRetrying} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: space(1),
    paddingLeft: space(4),
    borderRadius: radius.card,
    backgroundColor: colors.dangerSoft,
  },
  inset: { marginHorizontal: space(4), marginVertical: space(2) },
  message: { flex: 1 },
});
