import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useReturn } from '@/core/focus/useReturn';
import { ScreenBody } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { BarcodeCamera } from '@/core/scanning/BarcodeCamera';
import { FloatingButton } from '@/core/widgets/FloatingButton';
import { codesOf } from './audit';
import { sendScan } from './scans';

type Props = ScreenProps<'BPMAuditScan'>;

/** Counts each code into an audit, or receives it as a carton. */
export function AuditScan({ navigation, route: { params } }: Props) {
  const [isOn, setOn] = useState(true);
  const isFocused = useIsFocused();
  useReturn(() => setOn(true));

  return (
    <ScreenBody header={null}>
      <BarcodeCamera
        message={messageOf(params)}
        onCode={(code) => sendScan(params, code)}
        changes={params.flag === 'audit' ? codesOf(params.stockAuditId) : undefined}
        leadingZero="ask"
        switches={['showCode', 'flip', 'torch']}
        showsCode
        alertsFailures={params.flag === 'audit'}
        isOn={isOn && isFocused}
        onTurn={setOn}
      >
        <FloatingButton side="left" icon="arrow-back" label="Back" onPress={() => navigation.goBack()} />
      </BarcodeCamera>
    </ScreenBody>
  );
}

/** Both directions look alike, and say "Counted!". */
function messageOf(params: Props['route']['params']) {
  if (params.flag !== 'audit') return undefined;
  return params.scanType === 'remove' ? 'Reverse Scan' : 'Scan';
}
