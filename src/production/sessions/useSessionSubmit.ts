import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useSubmit } from '@/core/backend/useSubmit';
import { perform } from '@/core/backend/write';

/**
 * Starts or ends a session, then replaces the screen with a fresh one. After a lost response `reload` finds out whether
 * the session is running.
 */
export function useSessionSubmit(operation: string, reload: () => void) {
  const navigation = useNavigation();
  const { name } = useRoute();
  const { busy, submit } = useSubmit();

  const send = (body: object) =>
    submit(async () => {
      const { outcome } = await perform(operation, body, { done: 'Success!!', failed: 'Failed!!' });
      if (outcome === 'done' && navigation.isFocused()) navigation.dispatch(StackActions.replace(name));
      else if (outcome !== 'refused') reload();
    });

  return { busy, send };
}
