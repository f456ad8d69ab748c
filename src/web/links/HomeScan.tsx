import { ScreenBody } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { CodeScanPanel } from './CodeScanPanel';

/** A scanner that only shows what it reads. */
export function HomeScan({ navigation }: ScreenProps<'HomeScan'>) {
  return (
    <ScreenBody header={null}>
      <CodeScanPanel canFlip onBack={navigation.goBack} />
    </ScreenBody>
  );
}
