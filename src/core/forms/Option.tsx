import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, radius, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { useTint } from '@/core/widgets/tint';

interface OptionProps {
  name: string;
  checked: boolean;
  onPress: () => void;
  /** A checkbox instead of a radio button. */
  multiple?: boolean;
  /** URL of a picture to show instead of the name. */
  picture?: string;
  /** Outlined, and sharing a line with its neighbours where they fit. */
  boxed?: boolean;
  disabled?: boolean;
}

/** One radio button or checkbox with its label. */
export function Option({ name, checked, onPress, multiple, picture, boxed, disabled = false }: OptionProps) {
  const { text, soft } = useTint();
  return (
    <Touchable
      role={multiple ? 'checkbox' : 'radio'}
      aria-label={name}
      aria-checked={checked}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.option,
        boxed && styles.boxed,
        boxed && checked && { borderColor: text, backgroundColor: soft },
        disabled && styles.disabled,
      ]}
    >
      <CheckMark checked={checked} multiple={multiple} />
      {picture ? (
        <Picture uri={picture} style={styles.picture} />
      ) : (
        <Text variant={checked ? 'title' : 'large'} style={[styles.name, checked && { color: text }]}>
          {name}
        </Text>
      )}
    </Touchable>
  );
}

type CheckMarkProps = { checked: boolean; multiple?: boolean; style?: StyleProp<ViewStyle> };

/** A ring for one of many, a square for any of many. Decorative: its row carries the role and state. */
export function CheckMark({ checked, multiple = false, style }: CheckMarkProps) {
  const { color, ink } = useTint();
  return (
    <View
      style={[styles.mark, multiple && styles.square, checked && { borderColor: color, backgroundColor: color }, style]}
    >
      {checked ? <Icon name="checkmark-sharp" size={14} color={ink} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  option: {
    minHeight: touch.min,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingVertical: space(2),
  },
  boxed: {
    flexGrow: 1,
    minWidth: '45%',
    gap: space(2),
    paddingHorizontal: space(3),
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.control,
    backgroundColor: colors.card,
  },
  disabled: { opacity: 0.5 },
  name: { flexShrink: 1 },
  picture: { flex: 1, height: 200 },
  mark: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.border,
    borderRadius: 10,
  },
  square: { borderRadius: 4 },
});
