import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Badge } from '@/core/widgets/Badge';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

type BandButtonProps = {
  title: string;
  icon: string;
  count?: number;
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** One of a row of buttons in a `HeaderBand`. */
export function BandButton({ title, icon, count, busy = false, disabled = false, onPress }: BandButtonProps) {
  return (
    <Touchable
      aria-label={count === undefined ? title : `${title}, ${count}`}
      aria-busy={busy}
      disabled={disabled || busy}
      onPress={onPress}
      style={[styles.button, disabled && styles.disabled]}
    >
      {busy ? (
        <ActivityIndicator color={colors.onBrand} aria-hidden />
      ) : (
        <Icon name={icon} size={20} color={colors.onBrand} />
      )}
      <Text tone="onBrand" numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {title}
      </Text>
      {count ? <Badge text={String(count)} tone="brand" /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: touch.min,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(1),
    paddingHorizontal: space(2),
    borderRadius: radius.control,
    backgroundColor: colors.brandRaised,
  },
  disabled: { opacity: 0.5 },
});
