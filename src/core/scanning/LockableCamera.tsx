import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReturn } from '@/core/focus/useReturn';
import { ask } from '@/platform/feedback';
import { BarcodeCamera } from './BarcodeCamera';
import { CameraButton, CameraControls, EntryTab, FlipButton, TorchButton } from './CameraControls';
import { LockPanel } from './CameraOverlays';
import { EntryBox } from './EntryBox';
import { type BarcodeCameraOptions, useBarcodeCamera } from './useBarcodeCamera';
import type { ScanHandler } from './useScanQueue';

interface LockableCameraProps extends Omit<BarcodeCameraOptions, 'isOn' | 'pause' | 'startsOpen'> {
  onCode: ScanHandler;
  /** Stops the camera while the host covers it. */
  isPaused?: boolean;
  /** Adds a switch, on or off at the start: each code is shown in an alert, which locks the camera. */
  showsCodes?: boolean;
  /** Lies over the camera, such as a back button. */
  children?: ReactNode;
}

/**
 * A camera scanner that the user can turn off and on, with its switches behind a settings button. It is on again when the
 * user comes back to the screen, and off after an error.
 */
export function LockableCamera({ onCode, isPaused = false, showsCodes, children, ...options }: LockableCameraProps) {
  const [isUnlocked, setUnlocked] = useState(true);
  useReturn(() => setUnlocked(true));
  const [isCodeShown, setCodeShown] = useState(showsCodes ?? false);
  const [hasSwitches, setSwitchesShown] = useState(false);
  const handle: ScanHandler = async (code, source) => {
    try {
      return await onCode(code, source);
    } catch (error) {
      setUnlocked(false);
      throw error;
    }
  };
  const showCode = (code: string) => {
    setUnlocked(false);
    return ask(code, '', [{ id: 'ok', label: 'OK' }]);
  };
  const camera = useBarcodeCamera(handle, {
    ...options,
    isOn: isUnlocked && !isPaused,
    pause: isCodeShown ? showCode : undefined,
  });
  const { isOn } = camera;
  // The camera is slow to start, so it keeps running behind the lock while a code is handled.
  const isLocked = !isOn || (camera.queue.pending > 0 && camera.entry.value !== 'scanner');

  return (
    <BarcodeCamera camera={camera}>
      {isLocked && <LockPanel onPress={() => setUnlocked(true)} />}
      <CameraControls>
        <View style={styles.settings}>
          {hasSwitches && (
            <>
              {showsCodes !== undefined && (
                <CameraButton
                  icon={isCodeShown ? 'eye-outline' : 'eye-off-outline'}
                  label={isCodeShown ? "Don't show scanned codes" : 'Show scanned codes'}
                  onPress={() => setCodeShown(!isCodeShown)}
                />
              )}
              <FlipButton camera={camera} />
              <TorchButton camera={camera} />
            </>
          )}
          <CameraButton icon="settings" label="Settings" onPress={() => setSwitchesShown(!hasSwitches)} />
        </View>
        <EntryTab camera={camera} />
        <CameraButton
          icon={isOn ? 'lock-open-outline' : 'lock-closed-outline'}
          label={isOn ? 'Turn the camera off' : 'Turn the camera on'}
          onPress={() => setUnlocked(!isOn)}
        />
      </CameraControls>
      {children}
      <EntryBox camera={camera} />
    </BarcodeCamera>
  );
}

const styles = StyleSheet.create({ settings: { flexDirection: 'row' } });
