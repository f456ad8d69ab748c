import { Pressable, StyleSheet, View } from 'react-native';
import { colors, touch } from '@/core/theme';
import { CountBadge } from './CountBadge';
import { Icon } from './Icon';

export interface IconButtonProps {
  icon: string;
  /** What the button does, for people who listen to their screen. */
  label: string;
  onPress: () => void;
  family?: string;
  size?: number;
  color?: string;
  /** A number over the corner, such as what a cart holds. */
  count?: number;
  disabled?: boolean;
}

/** A button that is only an icon, with room for a thumb around it. */
export function IconButton({
  icon,
  label,
  onPress,
  family,
  size = 24,
  color = colors.text,
  count,
  disabled = false,
}: IconButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={count === undefined ? label : `${label}, ${count}`}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      android_ripple={{ borderless: true, color: colors.line, radius: touch.min / 2 }}
      style={({ pressed }) => [styles.button, (pressed || disabled) && styles.faint]}
    >
      <Icon name={icon} family={family} size={size} color={color} />
      {count !== undefined && (
        <View style={styles.count} pointerEvents="none">
          <CountBadge count={count} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: touch.min, minHeight: touch.min, alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.5 },
  count: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});
