import { ScreenBody } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { CameraMessage } from '@/core/scanning/CameraOverlays';
import { LockableCamera } from '@/core/scanning/LockableCamera';
import type { ScanHandler } from '@/core/scanning/useScanQueue';
import { FloatingButton } from '@/core/widgets/FloatingButton';
import { tell } from '@/platform/feedback';
import { codesOf } from './audit';
import { sendScan } from './scans';

type Props = ScreenProps<'BPMAuditScan'>;

/** Counts each code into an audit, or receives it as a carton. */
export function AuditScan({ navigation, route: { params } }: Props) {
  const send: ScanHandler = async (code, source) => {
    const result = await sendScan(params, code);
    // An alert would swallow a hardware scanner's next code.
    const isAlerted = params.flag === 'audit' && source !== 'scanner' && navigation.isFocused();
    if (isAlerted && result?.isCounted === false) await tell(result.message);
    return result;
  };

  return (
    <ScreenBody header={null}>
      <CameraMessage text={messageOf(params)} />
      <LockableCamera
        onCode={send}
        changes={params.flag === 'audit' ? codesOf(params.stockAuditId) : undefined}
        leadingZero="ask"
        showsCodes
      >
        <FloatingButton side="left" icon="arrow-back" label="Back" onPress={() => navigation.goBack()} />
      </LockableCamera>
    </ScreenBody>
  );
}

/** Both directions look alike, and say "Counted!". */
function messageOf(params: Props['route']['params']) {
  if (params.flag !== 'audit') return undefined;
  return params.scanType === 'remove' ? 'Reverse Scan' : 'Scan';
}
