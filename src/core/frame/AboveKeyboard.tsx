import type { ReactNode } from 'react';
import { KeyboardAvoidingView, type StyleProp, type ViewStyle } from 'react-native';
import { useIsKeyboardOpen } from '@/core/focus/useIsKeyboardOpen';

interface AboveKeyboardProps {
  /** The parent's offset from the top of the window. */
  top?: number;
  /** The bottom inset that the content already pads for, which the keyboard covers. */
  foot?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Avoids the keyboard only while it is open. In edge-to-edge mode `KeyboardAvoidingView` alone mistakes the system
 * bars for a remainder of the closed keyboard.
 */
export function AboveKeyboard({ top = 0, foot = 0, style, children }: AboveKeyboardProps) {
  const isOpen = useIsKeyboardOpen();
  return (
    <KeyboardAvoidingView behavior="padding" enabled={isOpen} keyboardVerticalOffset={top - foot} style={style}>
      {children}
    </KeyboardAvoidingView>
  );
}
