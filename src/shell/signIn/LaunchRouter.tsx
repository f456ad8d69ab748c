import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { inTime } from '@/core/backend/inTime';
import { modulesData } from '@/core/constants/modules';
import { logError } from '@/core/log';
import { type Auth, useAuth } from '@/core/session/auth';
import { readBinding } from '@/core/session/binding';
import { orSessionEnd, sessionNumber } from '@/core/session/lifetime';
import {
  SetGlobalConstantsApiTokenValue,
  SetGlobalConstantsAppType,
  SetGlobalConstantsDBName,
  SetGlobalConstantsGlobalUrl,
  SetGlobalConstantsIsScanDevice,
  SetGlobalConstantsOAuth,
  SetGlobalConstantsSubDomain,
  SetGlobalConstantsUserData,
} from '@/core/session/persistence';
import { GetGlobalConstants, SetGlobalConstants } from '@/core/session/session';
import { SetGlobalVariables } from '@/core/session/variables';
import { colors } from '@/core/theme';
import { ProductLogo } from '@/core/widgets/Logo';
import { localStore } from '@/platform/storage/localStore';
import type { StoredKey } from '@/platform/storage/storedKeys';
import { launchOf, type StoredBinding } from './launch';
import type { AuthScreenProps } from './screens';
import { retryStoreLookup } from './session';

/** The first screen of every start: loads what the device remembers and goes on from there. */
export function LaunchRouter({ navigation, isUnbound }: AuthScreenProps<'WebAuthLoading'> & { isUnbound: boolean }) {
  const auth = useAuth();

  useFocusEffect(
    useCallback(() => {
      let isCurrent = true;
      launch(auth, isUnbound).then((screen) => {
        if (isCurrent && screen) navigation.navigate(screen);
      });
      return () => {
        isCurrent = false;
      };
    }, [auth, isUnbound, navigation]),
  );

  return (
    <View style={styles.screen}>
      <ProductLogo style={styles.logo} />
    </View>
  );
}

async function launch(auth: Auth, isUnbound: boolean) {
  SetGlobalConstants({ SignOutF: auth.signOut });
  SetGlobalVariables({ selectedModuleObject: modulesData.data.find((row) => row.module === 'BPM') });
  const [stored] = await Promise.all([readStored(), loadSession()]);

  if (isUnbound) return 'Configuration';
  let next = launchOf(stored);
  if (next === 'restore') {
    const session = sessionNumber();
    // The home's first requests need the store, but a slow network must not hold up the launch.
    const lookup = inTime(orSessionEnd(retryStoreLookup()), 2000);
    await lookup.catch((error) => logError(error, 'Store look-up'));
    // Its response may have said that the session is over.
    if (session !== sessionNumber()) next = launchOf({ ...stored, SessionToken: '' });
  }
  const { AppType: appType } = GetGlobalConstants();
  if (next === 'restore') auth.retrieve_token({ appType });
  else if (next === 'webHome') auth.signIn({ appType });
  else return next;
}

/** What can't be read counts as missing: a phone that was restored from a backup can't open its secure store. */
async function readStored(): Promise<StoredBinding> {
  const read = async (key: StoredKey) => (await localStore.getItem(key).catch((error) => logError(error, key))) ?? '';
  const [ConfigData, BrandUrlEncode, LogInUrlEncode, SessionToken, InterfaceType] = await Promise.all([
    readBinding(),
    read('BrandUrlEncode'),
    read('LogInUrlEncode'),
    read('SessionToken'),
    read('InterfaceType'),
  ]);
  return { ConfigData, BrandUrlEncode, LogInUrlEncode, SessionToken, InterfaceType };
}

function loadSession() {
  return Promise.all([
    SetGlobalConstantsUserData(),
    SetGlobalConstantsApiTokenValue(),
    SetGlobalConstantsDBName(),
    SetGlobalConstantsGlobalUrl(),
    SetGlobalConstantsSubDomain(),
    SetGlobalConstantsOAuth(),
    SetGlobalConstantsIsScanDevice(),
    SetGlobalConstantsAppType(),
  ]);
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.brand },
  logo: { width: '50%', height: '50%', marginBottom: 50 },
});
