import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useRef } from 'react';
import { confirm } from '@/platform/feedback';

/**
 * Asks before the user leaves a screen whose input would be lost: `const leave = useLeaveGuard(hasInput, {...})`.
 * `leave()` goes back without asking, once the input is sent.
 */
export function useLeaveGuard(hasInput: boolean, { title, message }: { title: string; message: string }) {
  const navigation = useNavigation();
  const isFree = useRef(false);

  usePreventRemove(hasInput, async ({ data }) => {
    if (isFree.current || (await confirm(title, { message, yes: 'Leave', no: 'Stay', danger: true }))) {
      navigation.dispatch(data.action);
    }
  });

  return () => {
    isFree.current = true;
    navigation.goBack();
  };
}
