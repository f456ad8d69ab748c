import { StyleSheet } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface SelectionRowProps {
  /** What is selected, such as "Customer". Without a value the row reads "Select Customer". */
  subject: string;
  value: string | undefined;
  icon: string;
  onPress: () => void;
}

/** One of the selections of a sale; a tap changes it. */
export function SelectionRow({ subject, value, icon, onPress }: SelectionRowProps) {
  const prompt = `Select ${subject}`;
  return (
    <Touchable aria-label={value ? `${subject}: ${value}` : prompt} onPress={onPress} style={styles.row}>
      <Icon name={icon} size={20} color={value ? colors.brand : colors.textSoft} />
      <Text
        variant={value ? 'title' : 'large'}
        tone={value ? 'default' : 'soft'}
        numberOfLines={1}
        style={styles.value}
      >
        {value || prompt}
      </Text>
      <Icon name="add-circle-outline" size={22} color={colors.brand} />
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
  },
  value: { flex: 1 },
});
