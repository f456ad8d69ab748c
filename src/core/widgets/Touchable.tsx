import type { ReactNode } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the wrapper that everything else uses
import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface TouchableProps extends Omit<PressableProps, 'style' | 'children' | 'android_ripple'> {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Anything that is pressed, with the app's one pressed look. Its role is "button" unless given. */
export function Touchable({ style, role = 'button', ...rest }: TouchableProps) {
  return <Pressable {...rest} role={role} style={({ pressed }) => [styles.plain, style, pressed && styles.pressed]} />;
}

const styles = StyleSheet.create({
  // Otherwise a browser moves its text selection at every tap, a tenth of the tap's time.
  plain: { userSelect: 'none' } as ViewStyle,
  pressed: { opacity: 0.6 },
});
