import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import { openByName, type ScreenProps } from '@/core/navigation/navigation';
import { useBackKey } from '@/core/navigation/useBackKey';
import type { ScanSource } from '@/core/scanning/useScanQueue';
import { FloatingButton } from '@/core/widgets/FloatingButton';
import { tell } from '@/platform/feedback';
import { CodeScanPanel } from './CodeScanPanel';
import { LinkedPage } from './LinkedPage';
import { type ElementCode, readLinkMessage } from './pageCodes';

const rearmAfter = 2000;

/** An outside page that can request bar codes. The camera replaces the page, which then loads afresh. */
export function WebLinkView({ navigation, route }: ScreenProps<'WebLinkView'>) {
  const [elementId, setElementId] = useState('');
  const [codes, setCodes] = useState<ElementCode[]>([]);
  const [lastEntry, setLastEntry] = useState('');
  const [isScanning, setScanning] = useState(false);
  // The camera's own pause after a read ends when the panel closes.
  const lastRead = useRef(0);
  const closePanel = () => setScanning(false);
  useBackKey(closePanel, { enabled: isScanning });

  const receive = (text: string) => {
    const message = readLinkMessage(text);
    if (!message) return;
    if ('elementId' in message) {
      setElementId(message.elementId);
      setScanning(true);
      return;
    }
    const { item } = message;
    tell(elementId ? `selected element id :${elementId}` : 'please select element id!!');
    openByName(item[0] === 'productAdd' ? 'AddProduct' : 'HomeScanWebView', { item, element_id: elementId });
  };

  const accept = (code: string, source: ScanSource) => {
    if (source !== 'camera') setLastEntry(code);
    else if (Date.now() - lastRead.current < rearmAfter) return false;
    else lastRead.current = Date.now();
    setCodes([...codes, { elementId, code }]);
    closePanel();
    return true;
  };

  return (
    <Screen title="Single Page Web View">
      {isScanning ? (
        <CodeScanPanel onCode={accept} lastEntry={lastEntry} onBack={closePanel} />
      ) : (
        <View style={styles.page}>
          <LinkedPage address={route.params.link} codes={codes} onMessage={receive} />
          <FloatingButton icon="home" label="Home" onPress={navigation.goBack} />
        </View>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
