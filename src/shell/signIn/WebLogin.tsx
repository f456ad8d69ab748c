import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { useSubmit } from '@/core/backend/useSubmit';
import { log } from '@/core/log';
import { readBinding } from '@/core/session/binding';
import {
  SetGlobalConstantsApiTokenValue,
  SetGlobalConstantsDBName,
  SetGlobalConstantsGlobalUrl,
} from '@/core/session/persistence';
import { colors, space, touch } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { localStore } from '@/platform/localStore';
import { WebPage, type WebPageHandle } from '@/platform/webPage';
import { type AuthScreenProps, useAuth } from '../auth';
import { WebError } from './WebError';
import { signInPage, trustedMessage, webSessionOf, withoutQuery } from './webSession';

/** The tenant's own sign-in page. */
export function WebLogin({ navigation }: AuthScreenProps<'WebLogin'>) {
  const auth = useAuth();
  const { submit } = useSubmit();
  const page = useRef<WebPageHandle>(null);
  const canGoBack = useRef(false);
  const [tenant, setTenant] = useState({ brandUrl: '', address: '' });
  const [failed, setFailed] = useState(false);

  useFocusEffect(
    useCallback(() => {
      page.current?.clear();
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

  const openConfiguration = () => navigation.navigate('Configuration', undefined, { pop: true });

  const receive = (data: unknown, origin: string) => {
    const message = trustedMessage(data, origin, tenant.brandUrl);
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

  if (failed) return <WebError fromAuth />;
  return (
    <View style={styles.screen}>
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
      <View style={styles.settings}>
        <IconButton
          icon="settings-outline"
          label="Configuration"
          color={colors.onBrand}
          onPress={() => auth.clearConfig().then(openConfiguration)}
        />
      </View>
    </View>
  );
}

async function readTenant() {
  const [brandUrl, loginUrl, binding] = await Promise.all([
    localStore.getItem('BrandUrl'),
    localStore.getItem('LogInUrl'),
    readBinding(),
  ]);
  return { brandUrl: brandUrl ?? '', address: signInPage(brandUrl ?? '', loginUrl ?? '', binding) };
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.card },
  page: { flex: 1 },
  settings: {
    position: 'absolute',
    top: space(3),
    right: space(3),
    borderRadius: touch.min / 2,
    backgroundColor: colors.dim,
  },
});
