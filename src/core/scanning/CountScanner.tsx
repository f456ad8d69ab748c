import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenModal } from '@/core/modals/ScreenModal';
import { colors } from '@/core/theme';
import { FloatingButton } from '@/core/widgets/FloatingButton';
import { tell } from '@/platform/feedback';
import { vibrate } from '@/platform/vibrate';
import { CameraMessage } from './CameraOverlays';
import { LockableCamera } from './LockableCamera';
import { scanToast } from './scanToast';
import type { ScanCountResult, ScanSource } from './useScanQueue';

interface CountScannerProps {
  navigation: { goBack(): void };
  scanCallBackF: (code: string) => Promise<ScanCountResult>;
  /** A line above the camera. */
  message?: string;
  showBackBtn?: boolean;
  /** Stops the camera while the host covers it. */
  isPaused?: boolean;
  /** Also shows a failure in an alert, unless a hardware scanner sent the code. */
  alertsFailures?: boolean;
  onlyLooksUp?: boolean;
  /** What the codes add to: see `QueueOptions`. */
  changes?: string;
  /** Renders the scanner in a full-screen modal. */
  isCamInModal?: boolean;
  /** Called by the back button instead of going back. */
  showScanHandleF?: () => void;
}

/** Counts goods one scan at a time: the host handles each code, the scanner reports the result. */
export function CountScanner({
  navigation,
  scanCallBackF,
  message,
  showBackBtn = true,
  isPaused,
  alertsFailures,
  onlyLooksUp,
  changes,
  isCamInModal = false,
  showScanHandleF,
}: CountScannerProps) {
  const { top } = useSafeAreaInsets();

  const count = async (code: string, source: ScanSource) => {
    const result = await scanCallBackF(code);
    const problem = result.isUnconfirmed ? result.message : `Not counted! ${result.message}`;
    scanToast(result.isCounted ? 'Counted!' : problem, result);
    vibrate(result.isCounted ? 500 : 2000);
    if (alertsFailures && !result.isCounted && source !== 'scanner') await tell(result.message);
    return result;
  };

  const leave = () => (showScanHandleF ? showScanHandleF() : navigation.goBack());

  const scanner = (
    <View style={[styles.page, isCamInModal && { paddingTop: top }]}>
      <CameraMessage text={message} />
      <LockableCamera
        onCode={count}
        leadingZero="drop"
        showsCodes={false}
        isPaused={isPaused}
        onlyLooksUp={onlyLooksUp}
        changes={changes}
      >
        {showBackBtn && <FloatingButton side="left" icon="arrow-back" label="Back" onPress={leave} />}
      </LockableCamera>
    </View>
  );

  return isCamInModal ? (
    <ScreenModal
      aria-label="Scanner"
      animationType="slide"
      onRequestClose={leave}
      visible
      navigationBarTranslucent={false}
    >
      {scanner}
    </ScreenModal>
  ) : (
    scanner
  );
}

const styles = StyleSheet.create({
  /** Seen only behind the status bar, whose icons are light. */
  page: { flex: 1, backgroundColor: colors.brand },
});
