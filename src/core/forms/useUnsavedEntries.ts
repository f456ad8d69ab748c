import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { beginPending } from '@/core/backend/pending';
import { duringSession } from '@/core/session/lifetime';
import { confirm } from '@/platform/feedback';

const isSame = (entries: unknown, saved: unknown) => JSON.stringify(entries) === JSON.stringify(saved);

const confirmLeaving = () =>
  duringSession(
    confirm('Leave this form?', { message: "What you entered and haven't submitted will be lost.", danger: true }),
  );

/**
 * Asks before the user leaves a form whose entries would be lost, and has an update's restart wait for them. Call the
 * returned function once they are saved; pass what the form starts over with if that isn't what it shows.
 */
export function useUnsavedEntries<Entries>(entries: Entries) {
  const navigation = useNavigation();
  const saved = useRef(entries);
  const latest = useRef(entries);
  const endPending = useRef(() => {});

  useEffect(() => {
    latest.current = entries;
    if (isSame(entries, saved.current)) return;
    endPending.current = beginPending({ kind: 'action' });
    return endPending.current;
  }, [entries]);

  useEffect(() => {
    let isOpen = true;
    // A sign-out removes the whole navigator, which doesn't come by here. Android's back gesture does.
    const stop = navigation.addListener('beforeRemove', async (event) => {
      if (isSame(latest.current, saved.current)) return;
      event.preventDefault();
      const isSure = await confirmLeaving();
      // It may have been submitted and closed meanwhile.
      if (isSure && isOpen) navigation.dispatch(event.data.action);
    });
    return () => {
      isOpen = false;
      stop();
    };
  }, [navigation]);

  return (next = latest.current) => {
    saved.current = next;
    endPending.current();
  };
}

/** The same for a form in a panel: an `onClose` that asks first if the entries aren't those that it opened with. */
export const guardedClose = (entries: unknown, opening: unknown, onClose: () => void) => async () => {
  if (isSame(entries, opening) || (await confirmLeaving())) onClose();
};
