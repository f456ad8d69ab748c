import { StyleSheet, View } from 'react-native';
import { ScreenBody } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { isFrom, isSamePage, originsOf, pathOf } from '@/core/session/portal';
import { GetAuthTokenF } from '@/core/session/stored';
import { FloatingButton } from '@/core/widgets/FloatingButton';
import { onlyOn } from '@/platform/webView/pageText';
import { setElementText } from '../elementScript';
import { PortalView, usePortalPage } from './PortalView';
import { useModuleBridge } from './useModuleBridge';

/** A pop-up module. Its page finds the session token in its element "token". */
export function HomeFullWeb({ navigation, route }: ScreenProps<'HomeFullWeb'>) {
  const page = usePortalPage();
  const { receive, capturePanel } = useModuleBridge(page);
  const { portal, landing } = page;
  const address = portal && portal.brandUrl + route.params.link;

  // Only pages below the base address get the token: other companies may have theirs on the same host.
  const giveToken = async (loaded: string) => {
    if (!portal || !address) return;
    const origins = originsOf(portal.brandUrl, isSamePage(address, landing) ? landing : '');
    const path = pathOf(portal.brandUrl) || '/';
    if (!isFrom(origins, loaded) || !pathOf(loaded).startsWith(path)) return;
    const token = (await GetAuthTokenF()) || '';
    page.view.current?.run(onlyOn(origins, setElementText('token', token), path));
  };

  return (
    <ScreenBody header={null}>
      {capturePanel}
      <View style={styles.page}>
        <PortalView page={page} address={address} onMessage={receive} onLoad={giveToken} geolocation />
        <FloatingButton icon="home" label="Home" onPress={navigation.goBack} />
      </View>
    </ScreenBody>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
