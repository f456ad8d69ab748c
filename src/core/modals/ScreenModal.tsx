import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the wrapper that everything else uses
import { Modal, type ModalProps } from 'react-native';
import { ModalTapGuard } from '@/core/navigation/TapGuard';

/**
 * A screen's modal, with its tap guard. A modal is a window above all screens, so this one shows only on its own: not
 * when a tapped notification covers that screen, or when a late response opens it.
 */
export function ScreenModal({ visible, children, ...modal }: ModalProps & { visible: boolean }) {
  const isShown = useIsOnTop() && visible;
  return (
    <Modal statusBarTranslucent navigationBarTranslucent {...modal} visible={isShown}>
      {children}
      <ModalTapGuard visible={isShown} />
    </Modal>
  );
}

/** `useIsFocused`, which throws outside a screen. */
function useIsOnTop() {
  const navigation = use(NavigationContext);
  return useSyncExternalStore(
    (update) => {
      const stops = [navigation?.addListener('focus', update), navigation?.addListener('blur', update)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    () => navigation?.isFocused() !== false,
  );
}
