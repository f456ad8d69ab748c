import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';
import { colors, FontSize, radius, space, touch } from '@/core/theme';
import { Icon } from './Icon';

export interface ButtonProps {
  title: string;
  onPress: () => void;
  kind?: 'primary' | 'outline' | 'text';
  tone?: 'brand' | 'danger';
  /** Shows that the work runs, and takes no further tap. */
  busy?: boolean;
  disabled?: boolean;
  icon?: string;
}

export function Button({
  title,
  onPress,
  kind = 'primary',
  tone = 'brand',
  busy = false,
  disabled = false,
  icon,
}: ButtonProps) {
  const strong = tone === 'danger' ? colors.danger : colors.brand;
  const ink = kind === 'primary' ? colors.onBrand : strong;

  return (
    <Pressable
      role="button"
      aria-label={title}
      aria-busy={busy}
      aria-disabled={disabled || busy}
      disabled={disabled || busy}
      onPress={onPress}
      android_ripple={{ color: kind === 'primary' ? 'rgba(255,255,255,0.2)' : colors.line }}
      style={({ pressed }) => [
        styles.button,
        kind === 'primary' && { backgroundColor: strong },
        kind === 'outline' && { borderWidth: 1, borderColor: strong, backgroundColor: colors.card },
        kind === 'text' && styles.text,
        disabled && styles.disabled,
        pressed && styles.pressed,
      ]}
    >
      {busy ? <ActivityIndicator size="small" color={ink} /> : icon && <Icon name={icon} size={20} color={ink} />}
      <Text style={[styles.title, { color: ink }]} numberOfLines={2}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(2),
    paddingHorizontal: space(4),
    paddingVertical: space(2),
    borderRadius: radius.control,
    overflow: 'hidden',
  },
  text: { minHeight: touch.min, paddingHorizontal: space(3) },
  disabled: { opacity: 0.4 },
  pressed: { opacity: 0.85 },
  title: { flexShrink: 1, fontSize: FontSize.l, fontWeight: '500', textAlign: 'center' },
});
