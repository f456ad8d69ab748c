import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { BackHandler, StyleSheet } from 'react-native';
import { useSubmit } from '@/core/backend/useSubmit';
import { ScreenBody } from '@/core/frame/Screen';
import { log } from '@/core/log';
import { useAuth } from '@/core/session/auth';
import { readBinding } from '@/core/session/binding';
import {
  SetGlobalConstantsApiTokenValue,
  SetGlobalConstantsDBName,
  SetGlobalConstantsGlobalUrl,
} from '@/core/session/persistence';
import { portalOf, readPortal } from '@/core/session/portal';
import { colors } from '@/core/theme';
import { FloatingButton } from '@/core/widgets/FloatingButton';
import { localStore } from '@/platform/storage/localStore';
import { WebPage, type WebPageHandle } from '@/platform/webView/webPage';
import { WebError } from '@/web/public';
import type { AuthScreenProps } from './screens';
import { signInPage, trustedMessage, webSessionOf, withoutQuery } from './webSession';

/** The tenant's own sign-in page. */
export function WebLogin({ navigation }: AuthScreenProps<'WebLogin'>) {
  const auth = useAuth();
  const { submit } = useSubmit();
  const page = useRef<WebPageHandle>(null);
  const canGoBack = useRef(false);
  const [tenant, setTenant] = useState({ portal: portalOf('', ''), address: '' });
  const [failed, setFailed] = useState(false);

  useFocusEffect(
    useCallback(() => {
      setFailed(false);
      readTenant().then(setTenant);

      const back = BackHandler.addEventListener('hardwareBackPress', () => {
        if (canGoBack.current) page.current?.goBack();
        return canGoBack.current;
      });
      return () => {
        back.remove();
        page.current?.clear();
      };
    }, []),
  );

  // Every focus reads the tenant anew. At the first one, the web view exists only after that.
  useEffect(() => {
    if (tenant.address) page.current?.clear();
  }, [tenant]);

  const openConfiguration = () => navigation.navigate('Configuration', undefined, { pop: true });

  const receive = (text: string, sender: string) => {
    const message = trustedMessage(text, sender, tenant.portal);
    if (message?.setting) openConfiguration();
    const token = message?.session_token;
    if (!token) return;

    submit(async () => {
      const { stored, home } = webSessionOf({ ...message, session_token: token });
      await localStore.setItems(stored);
      await Promise.all([SetGlobalConstantsApiTokenValue(), SetGlobalConstantsGlobalUrl(), SetGlobalConstantsDBName()]);
      auth.signIn({ appType: home });
    });
  };

  if (failed) return <WebError fromAuth onRetry={() => setFailed(false)} />;
  return (
    <ScreenBody header={null}>
      {tenant.address ? (
        <WebPage
          ref={page}
          uri={tenant.address}
          sandboxed={false}
          onMessage={receive}
          onError={() => setFailed(true)}
          onNavigate={(shown) => {
            canGoBack.current = shown.canGoBack;
            log('Sign-in page:', withoutQuery(shown.address));
          }}
          style={styles.page}
        />
      ) : null}
      <FloatingButton
        icon="settings-outline"
        label="Configuration"
        onPress={() => auth.clearConfig().then((isReset) => isReset && openConfiguration())}
      />
    </ScreenBody>
  );
}

async function readTenant() {
  const [portal, binding] = await Promise.all([readPortal(), readBinding()]);
  return { portal, address: signInPage(portal.brandUrl, portal.loginUrl, binding) };
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.card } });
