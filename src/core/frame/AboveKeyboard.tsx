import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, type StyleProp, type ViewStyle } from 'react-native';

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
  const [isOpen, setIsOpen] = useState(() => Keyboard.isVisible());
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', () => setIsOpen(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsOpen(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);

  return (
    <KeyboardAvoidingView behavior="padding" enabled={isOpen} keyboardVerticalOffset={top - foot} style={style}>
      {children}
    </KeyboardAvoidingView>
  );
}
