import { useEffect, useState } from 'react';
import { Screen } from '@/core/frame/Screen';
import { LoadingModal } from '@/core/modals/LoadingModal';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { BarcodeCamera } from '@/core/scanning/BarcodeCamera';
import type { ScanHandler } from '@/core/scanning/useScanQueue';

const overlayMs = 2000;

const tabs = [
  { title: 'Products', icon: 'list', onPress: () => go('POSProductList') },
  { title: 'Scanned', icon: 'list', onPress: () => go('POSCart') },
];

/** The scanner of the bill on the device. It doesn't use the codes that it reads. */
export function POSScan({ navigation }: ScreenProps<'POSScan'>) {
  const [isWaiting, setWaiting] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setWaiting(false), overlayMs);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  const onCode: ScanHandler = (_code, isTyped) => {
    if (!isTyped) setWaiting(true);
    return undefined;
  };

  return (
    <Screen title="Scan">
      <BarcodeCamera onlyLooksUp closesEntry tabs={tabs} onCode={onCode} />
      <LoadingModal modalVisible={isWaiting} goBackHandlerBack={navigation.goBack} />
    </Screen>
  );
}
