import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ScreenBody } from '@/core/frame/Screen';
import { colors, shadow, space } from '@/core/theme';
import { CountBadge } from '@/core/widgets/CountBadge';
import { Icon } from '@/core/widgets/Icon';
import { Touchable } from '@/core/widgets/Touchable';

type Action = { icon: string; label: string; onPress: () => void; count?: number; busy?: boolean };

/** The white page of the chat's lists, with a round main button at the lower right. */
export function ListPage({ header, action, children }: { header: ReactNode; action?: Action; children: ReactNode }) {
  return (
    <ScreenBody header={header}>
      <View style={styles.page}>
        {children}
        {action ? <RoundButton {...action} /> : null}
      </View>
    </ScreenBody>
  );
}

function RoundButton({ icon, label, onPress, count, busy }: Action) {
  return (
    <Touchable
      aria-label={count ? `${label}, ${count}` : label}
      disabled={busy}
      onPress={onPress}
      style={styles.button}
    >
      {busy ? (
        <ActivityIndicator color={colors.onBrand} aria-hidden />
      ) : (
        <Icon name={icon} size={28} color={colors.onBrand} />
      )}
      <View style={styles.count}>
        <CountBadge count={count} />
      </View>
    </Touchable>
  );
}

const size = 56;

/** What the button covers of the list's end. */
export const buttonSpace = size + space(4);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.card },
  button: {
    position: 'absolute',
    right: space(4),
    bottom: space(4),
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: colors.brand,
    ...shadow,
  },
  count: { position: 'absolute', top: space(1), right: space(2) },
});
