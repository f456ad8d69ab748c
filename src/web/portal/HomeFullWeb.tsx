import { StyleSheet, View } from 'react-native';
import { ScreenBody } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { GetAuthTokenF } from '@/core/session/stored';
import { FloatingButton } from '@/core/widgets/FloatingButton';
import { originOf } from '@/platform/links';
import { onlyOn } from '@/platform/webView/pageText';
import { setElementText } from '../elementScript';
import { PortalView, usePortalPage } from './PortalView';
import { useModuleBridge } from './useModuleBridge';

/** A pop-up module. Its page finds the session token in its element "token". */
export function HomeFullWeb({ navigation, route }: ScreenProps<'HomeFullWeb'>) {
  const page = usePortalPage();
  const { receive, capturePanel } = useModuleBridge(page);
  const { brandUrl } = page.portal;

  // Only the base address's own origin gets the token, not the portal's other hosts.
  const giveToken = async (loaded: string) => {
    const origin = originOf(brandUrl);
    if (!origin || originOf(loaded) !== origin) return;
    const token = (await GetAuthTokenF()) || '';
    page.view.current?.run(onlyOn([origin], setElementText('token', token)));
  };

  return (
    <ScreenBody header={null}>
      {capturePanel}
      <View style={styles.page}>
        <PortalView
          page={page}
          address={brandUrl && brandUrl + route.params.link}
          onMessage={receive}
          onLoad={giveToken}
          geolocation
        />
        <FloatingButton icon="home" label="Home" onPress={navigation.goBack} />
      </View>
    </ScreenBody>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
