import { Alert, ToastAndroid } from 'react-native';

export type PromptButton<Id extends string> = { id: Id; label: string; danger?: boolean };

/** A line at the bottom that goes by itself. */
export function toast(text: string, { long = false }: { long?: boolean } = {}) {
  ToastAndroid.show(text, long ? ToastAndroid.LONG : ToastAndroid.SHORT);
}

/**
 * Asks with up to three buttons (Android shows no more), the main one last. Answers the pressed button's id,
 * or nothing when the question was dismissed.
 */
export function ask<Id extends string>(
  title: string,
  message: string,
  buttons: readonly PromptButton<Id>[],
  { dismissable = false }: { dismissable?: boolean } = {},
): Promise<Id | undefined> {
  return new Promise((answer) => {
    Alert.alert(
      title,
      message,
      buttons.map(({ id, label }) => ({ text: label, onPress: () => answer(id) })),
      { cancelable: dismissable, onDismiss: () => answer(undefined) },
    );
  });
}
