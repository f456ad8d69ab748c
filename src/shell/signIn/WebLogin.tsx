import { useState } from 'react';
import { useSubmit } from '@/core/backend/useSubmit';
import { useFocus } from '@/core/focus/useFocus';
import { ScreenBody } from '@/core/frame/Screen';
import { log } from '@/core/log';
import { useBackKey } from '@/core/navigation/useBackKey';
import { useAuth } from '@/core/session/auth';
import { type ConfigData, readBinding } from '@/core/session/binding';
import { FloatingButton } from '@/core/widgets/FloatingButton';
import { localStore } from '@/platform/storage/localStore';
import {
  PortalView,
  signInPage,
  storeWebSession,
  usePortalPage,
  webLoginMessage,
  webSessionOf,
  withoutQuery,
} from '@/web/public';
import { dropPendingTap } from '../push/pendingTap';
import type { AuthScreenProps } from './screens';

/** The tenant's own sign-in page. */
export function WebLogin({ navigation }: AuthScreenProps<'WebLogin'>) {
  const auth = useAuth();
  const { submit } = useSubmit();
  const page = usePortalPage({ clears: true });
  const [binding, setBinding] = useState<ConfigData>();
  const [canGoBack, setCanGoBack] = useState(false);
  useFocus(() => readBinding().then(setBinding));
  useBackKey(() => page.view.current?.goBack(), { enabled: canGoBack });

  const openConfiguration = () => navigation.navigate('Configuration', undefined, { pop: true });

  const receive = (posted: object) => {
    const message = webLoginMessage(posted);
    if (message.setting) openConfiguration();
    const session = webSessionOf(message);
    if (!session) return;

    submit(async () => {
      const { stored, home } = session;
      if (stored.UserData !== (await localStore.getItem('UserData'))) dropPendingTap();
      await storeWebSession(stored);
      auth.signIn({ appType: home });
    });
  };

  return (
    <ScreenBody header={null}>
      <PortalView
        page={page}
        address={page.portal && binding && signInPage(page.portal, binding)}
        onMessage={receive}
        onNavigate={(shown) => {
          setCanGoBack(shown.canGoBack);
          log('Sign-in page:', withoutQuery(shown.address));
        }}
      />
      <FloatingButton
        icon="settings-outline"
        label="Configuration"
        onPress={() => auth.clearConfig().then((isReset) => isReset && openConfiguration())}
      />
    </ScreenBody>
  );
}
