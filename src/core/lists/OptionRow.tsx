import { StyleSheet, View } from 'react-native';
import { colors, divider, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface OptionRowProps {
  label: string;
  /** Filled for the current row, outlined for the others. */
  icon?: string;
  isCurrent: boolean;
  onPress: () => void;
}

/** A row of a list to pick from. */
export function OptionRow({ label, icon, isCurrent, onPress }: OptionRowProps) {
  return (
    <Touchable onPress={onPress} style={[styles.row, isCurrent && styles.current]}>
      {icon ? (
        <Icon
          name={isCurrent ? icon : `${icon}-outline`}
          size={22}
          color={isCurrent ? colors.brand : colors.textSoft}
        />
      ) : null}
      <Text
        variant="large"
        tone={isCurrent ? 'brand' : 'default'}
        strong={isCurrent}
        numberOfLines={2}
        style={styles.label}
      >
        {label}
      </Text>
      {isCurrent ? (
        <View role="img" aria-label="current value">
          <Icon name="checkmark" size={22} color={colors.brand} />
        </View>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(4),
    paddingVertical: space(3),
    ...divider.bottom,
    backgroundColor: colors.card,
  },
  current: { backgroundColor: colors.brandSoft },
  label: { flex: 1 },
});
