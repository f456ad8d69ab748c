import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { ModalTapGuard } from '@/core/navigation/TapGuard';

/**
 * A screen's modal, with its tap guard. A modal is a window above all screens, so this one hides while another screen
 * covers its own, as after a tap on a notification.
 */
export function ScreenModal({ visible, children, ...modal }: ModalProps & { visible: boolean }) {
  const navigation = use(NavigationContext);
  const [isCovered, setCovered] = useState(false);

  useEffect(() => {
    if (!visible || !navigation) return undefined;
    const stopBlur = navigation.addListener('blur', () => setCovered(true));
    const stopFocus = navigation.addListener('focus', () => setCovered(false));
    return () => {
      stopBlur();
      stopFocus();
      setCovered(false);
    };
  }, [visible, navigation]);

  const isShown = visible && !isCovered;
  return (
    <Modal statusBarTranslucent navigationBarTranslucent {...modal} visible={isShown}>
      {children}
      <ModalTapGuard visible={isShown} />
    </Modal>
  );
}
