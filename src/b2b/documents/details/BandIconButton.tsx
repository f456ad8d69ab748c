import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { CountBadge } from '@/core/widgets/CountBadge';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface BandIconButtonProps {
  title: string;
  icon: string;
  count?: number;
  busy?: boolean;
  onPress: () => void;
}

const iconSize = 26;

/** An icon over a word, on the brand colour. */
export function BandIconButton({ title, icon, count, busy = false, onPress }: BandIconButtonProps) {
  return (
    <Touchable
      aria-label={count === undefined ? title : `${title}, ${count}`}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={styles.button}
    >
      <View style={styles.icon}>
        {busy ? (
          <ActivityIndicator color={colors.onBrand} aria-hidden />
        ) : (
          <Icon name={icon} size={iconSize} color={colors.onBrand} />
        )}
        <CountBadge count={count} />
      </View>
      <Text variant="caption" tone="onBrand" maxFontSizeMultiplier={1.3}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: touch.min, alignItems: 'center', gap: space(1), paddingVertical: space(2) },
  icon: { width: iconSize, height: iconSize, justifyContent: 'center' },
});
