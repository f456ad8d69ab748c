import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Button } from './Button';
import { IconButton } from './IconButton';
import { Text } from './Text';

interface BannerProps {
  message: string;
  /** Adds a margin, for a page without padding of its own. */
  inset?: boolean;
}

type RetryBannerProps = BannerProps & { onRetry: () => void; isRetrying?: boolean };

/** A failed load on a screen that stays usable without it. Renders nothing without a message. */
export const RetryBanner = ({ onRetry, isRetrying, ...banner }: RetryBannerProps) => (
  <Banner {...banner}>
    <Button kind="text" title="Try again" busy={isRetrying} onPress={onRetry} />
  </Banner>
);

/** Why an action was refused or failed. It has no "Try again", which would seem to repeat the action. */
export const RefusalBanner = ({ onDismiss, ...banner }: BannerProps & { onDismiss: () => void }) => (
  <Banner {...banner}>
    <IconButton icon="close" label="Dismiss" size={20} color={colors.danger} onPress={onDismiss} />
  </Banner>
);

function Banner({ message, inset, children }: BannerProps & { children: ReactNode }) {
  if (!message) return null;
  return (
    <View style={[styles.banner, inset && styles.inset]}>
      <Text role="status" tone="danger" style={styles.message}>
        {message}
      </Text>
      {children}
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
