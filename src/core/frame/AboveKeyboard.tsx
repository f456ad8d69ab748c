import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, KeyboardAvoidingView, type StyleProp, type ViewStyle } from 'react-native';

export interface AboveKeyboardProps {
  /** How far below the window's edge its parent begins. */
  top?: number;
  /** What its content leaves free for the system's bar at the foot, which the keyboard covers. */
  foot?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Gives way to the open keyboard. React Native's own view would go on doing so when the keyboard has gone: it takes
 * the system's bars, behind which the app draws, for what is left of one.
 */
export function AboveKeyboard({ top = 0, foot = 0, style, children }: AboveKeyboardProps) {
  const [isOpen, setIsOpen] = useState(() => Keyboard.isVisible());
  useEffect(() => {
    const watches = [
      Keyboard.addListener('keyboardDidShow', () => setIsOpen(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsOpen(false)),
    ];
    return () => {
      for (const watch of watches) watch.remove();
    };
  }, []);

  return (
    <KeyboardAvoidingView behavior="padding" enabled={isOpen} keyboardVerticalOffset={top - foot} style={style}>
      {children}
    </KeyboardAvoidingView>
  );
}
