import { useState } from 'react';
import { ScreenBody } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { tell } from '@/platform/feedback';
import { settings } from '@/settings';
import { CodeScanPanel } from './CodeScanPanel';
import { LinkedPage } from './LinkedPage';
import { type ElementCode, readLinkMessage } from './pageCodes';

/** The scanner above the image service. Codes reach the page when it next loads. */
export function HomeScanWebView({ navigation }: ScreenProps<'HomeScanWebView'>) {
  const [elementId, setElementId] = useState('0');
  const [codes, setCodes] = useState<ElementCode[]>([]);

  const receive = (text: string) => {
    tell(text);
    const message = readLinkMessage(text);
    if (message && 'elementId' in message) setElementId(message.elementId);
  };

  return (
    <ScreenBody header={null}>
      <CodeScanPanel canFlip onCode={(code) => setCodes([...codes, { elementId, code }])} onBack={navigation.goBack} />
      <LinkedPage address={settings.pages.imageService} codes={codes} onMessage={receive} />
    </ScreenBody>
  );
}
