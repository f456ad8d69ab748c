import { useEffect, useState } from 'react';
import { Screen } from '@/core/frame/Screen';
import { LoadingModal } from '@/core/modals/LoadingModal';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { BarcodeCamera } from '@/core/scanning/BarcodeCamera';
import { CameraControls, CameraTab, EntryTab, TorchButton } from '@/core/scanning/CameraControls';
import { EntryBox } from '@/core/scanning/EntryBox';
import { useBarcodeCamera } from '@/core/scanning/useBarcodeCamera';
import type { ScanSource } from '@/core/scanning/useScanQueue';

const overlayMs = 2000;

/** The scanner of the bill on the device. It doesn't use the codes that it reads. */
export function POSScan({ navigation }: ScreenProps<'POSScan'>) {
  const [isWaiting, setWaiting] = useState(false);
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(() => setWaiting(false), overlayMs);
    return () => clearTimeout(timer);
  }, [isWaiting]);

  const take = (_code: string, source: ScanSource): undefined => {
    if (source === 'camera') setWaiting(true);
  };
  const camera = useBarcodeCamera(take, { onlyLooksUp: true });

  return (
    <Screen title="Scan">
      <BarcodeCamera camera={camera}>
        <CameraControls>
          <CameraTab title="Products" icon="list" onPress={() => go('POSProductList')} />
          <CameraTab title="Scanned" icon="list" onPress={() => go('POSCart')} />
          <EntryTab camera={camera} />
          <TorchButton camera={camera} />
        </CameraControls>
        <EntryBox camera={camera} takesOneCode />
      </BarcodeCamera>
      <LoadingModal modalVisible={isWaiting} goBackHandlerBack={navigation.goBack} />
    </Screen>
  );
}
