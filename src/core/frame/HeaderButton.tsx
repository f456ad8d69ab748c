import { StyleSheet } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface HeaderButtonProps {
  title: string;
  onPress: () => void;
  icon?: string;
  /** Makes it the switch of a mode, filled while that is on. */
  checked?: boolean;
}

/** A word at the right end of a header, such as "List". */
export function HeaderButton({ title, onPress, icon, checked }: HeaderButtonProps) {
  return (
    <Touchable
      role={checked === undefined ? 'button' : 'switch'}
      aria-label={title}
      aria-checked={checked}
      onPress={onPress}
      style={[styles.button, checked && styles.checked]}
    >
      {icon ? <Icon name={icon} size={18} color={checked ? colors.brand : colors.onBrand} /> : null}
      <Text variant="title" tone={checked ? 'brand' : 'onBrand'} numberOfLines={1} maxFontSizeMultiplier={1.3}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: touch.min,
    minHeight: touch.min,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(1),
    marginRight: -space(2),
    paddingHorizontal: space(2),
    borderRadius: radius.control,
  },
  checked: { backgroundColor: colors.card },
});
