import { StyleSheet, View } from 'react-native';
import { colors, divider, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { useTint } from '@/core/widgets/tint';

interface OptionRowProps {
  label: string;
  /** Filled for the current row, outlined for the others. */
  icon?: string;
  isCurrent: boolean;
  onPress: () => void;
}

/** A row of a list to pick from. */
export function OptionRow({ label, icon, isCurrent, onPress }: OptionRowProps) {
  const { text, soft } = useTint();
  return (
    <Touchable onPress={onPress} style={[styles.row, isCurrent && { backgroundColor: soft }]}>
      {icon ? (
        <Icon name={isCurrent ? icon : `${icon}-outline`} size={22} color={isCurrent ? text : colors.textSoft} />
      ) : null}
      <Text variant="large" strong={isCurrent} numberOfLines={2} style={[styles.label, isCurrent && { color: text }]}>
        {label}
      </Text>
      {isCurrent ? (
        <View role="img" aria-label="current value">
          <Icon name="checkmark" size={22} color={text} />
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
  label: { flex: 1 },
});
