import { StyleSheet, View } from 'react-native';
import { colors, touch } from '@/core/theme';
import { CountBadge } from './CountBadge';
import { Icon } from './Icon';
import { Touchable } from './Touchable';

interface IconButtonProps {
  icon: string;
  /** Accessibility label. */
  label: string;
  onPress: () => void;
  family?: string;
  size?: number;
  color?: string;
  /** Shown as a badge on the icon's corner. */
  count?: number;
  /** Keeps the badge at 0. */
  showsZero?: boolean;
  disabled?: boolean;
}

/** An icon with a full-size touch target. */
export function IconButton({
  icon,
  label,
  onPress,
  family,
  size = 24,
  color = colors.text,
  count,
  showsZero,
  disabled = false,
}: IconButtonProps) {
  return (
    <Touchable
      aria-label={count === undefined ? label : `${label}, ${count}`}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, disabled && styles.disabled]}
    >
      <View>
        <Icon name={icon} family={family} size={size} color={color} />
        <CountBadge count={count} showsZero={showsZero} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: touch.min, minHeight: touch.min, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.5 },
});
