import { Alert, AppState, ToastAndroid } from 'react-native';

type PromptButton<Id extends string> = { id: Id; label: string; danger?: boolean };

/** A short message that disappears by itself. */
export function toast(text: string, { long = false }: { long?: boolean } = {}) {
  ToastAndroid.show(text, long ? ToastAndroid.LONG : ToastAndroid.SHORT);
}

/**
 * Asks with up to three buttons (Android shows no more), the main one last. Resolves with the pressed button's
 * id, or undefined when the question was dismissed.
 */
export function ask<Id extends string>(
  title: string,
  message: string,
  buttons: readonly PromptButton<Id>[],
  { dismissable = false }: { dismissable?: boolean } = {},
): Promise<Id | undefined> {
  return new Promise((resolve) => {
    inForeground(() =>
      Alert.alert(
        title,
        message,
        buttons.map(({ id, label }) => ({ text: label, onPress: () => resolve(id) })),
        { cancelable: dismissable, onDismiss: () => resolve(undefined) },
      ),
    );
  });
}

/** React Native drops an alert that is opened in the background, and its promise would never resolve. */
function inForeground(open: () => void) {
  if (AppState.currentState !== 'background') return open();
  const subscription = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    subscription.remove();
    open();
  });
}
