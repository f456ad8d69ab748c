import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { hasHandScanner } from '@/core/session/handScanner';
import { colors, radius, shadow, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { ScanField } from './ScanField';
import { FailedScans, PendingScans } from './ScanStatus';
import type { BarcodeCameraState } from './useBarcodeCamera';

interface EntryBoxProps {
  camera: BarcodeCameraState;
  /** Closes the box after every code. Otherwise only a counted "Submit" does. */
  takesOneCode?: boolean;
  /** Keeps the box open, with the last typed code in it: this one at the start, or '' when there is none yet. */
  lastCode?: string;
}

/**
 * Typed codes, and what became of them. Over the camera, opened by its `EntryTab`. With a hand scanner, only the user
 * closes it: the next code would be lost.
 */
export function EntryBox({ camera, takesOneCode = false, lastCode }: EntryBoxProps) {
  const { device, isOn, entry, queue } = camera;
  const keepsCode = lastCode !== undefined;
  const unsentText = useRef('');

  const close = () => {
    if (!hasHandScanner()) entry.set('closed');
  };

  const enter = (code: string) => {
    entry.set('scanner');
    if (takesOneCode) close();
    return queue.add(code);
  };

  const enterByButton = async (code: string) => {
    if (takesOneCode) close();
    const result = await queue.add(code, 'button');
    if (!keepsCode && result?.isCounted && queue.isIdle() && !unsentText.current) close();
  };

  if (entry.value === 'closed' && queue.failures.length === 0) return null;
  return (
    <View style={styles.box}>
      {entry.value !== 'closed' && (
        <ScanField
          initialText={lastCode}
          keepsCode={keepsCode}
          onScan={enter}
          onButtonScan={enterByButton}
          onTextChange={(text) => {
            unsentText.current = text;
          }}
          onCancel={() => entry.set('closed')}
        />
      )}
      {isOn && entry.value === 'scanner' && device.access === 'granted' && (
        <Text variant="caption" tone="soft">
          The camera waits until the entry box is closed.
        </Text>
      )}
      <FailedScans failures={queue.failures} onDismiss={queue.clearFailures} />
      <PendingScans count={queue.pending} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    ...shadow,
    position: 'absolute',
    top: space(18),
    left: space(3),
    // The controls stay in reach.
    right: space(31),
    gap: space(3),
    padding: space(3),
    borderRadius: radius.card,
    backgroundColor: colors.card,
  },
});
