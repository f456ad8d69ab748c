import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useSubmit } from '@/core/backend/useSubmit';
import type { ScanCountResult } from '@/core/scanning/useScanQueue';
import { colors, radius, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { inputText, Text } from '@/core/widgets/Text';
import { toast } from '@/platform/feedback';
import { vibrate } from '@/platform/vibrate';

export type BulkResult = ScanCountResult & {
  /** When only some codes were counted: what stays in the field, so that a retry doesn't count the others twice. */
  remaining?: string;
};

export interface BulkBarcodePanelProps {
  placeholder?: string;
  message?: string;
  /** Gets the whole text, unchanged. */
  scanCallBackF: (text: string) => Promise<BulkResult>;
}

/** Replaces the camera on scanner devices: collects typed codes and submits them together. */
export function BulkBarcodePanel({ placeholder = 'Scan SKU/EAN..', message, scanCallBackF }: BulkBarcodePanelProps) {
  const [text, setText] = useState('');
  const input = useRef<TextInput>(null);
  const { busy, submit } = useSubmit();

  async function send() {
    input.current?.focus();
    const result = await scanCallBackF(text);
    if (!result.isUnconfirmed) toast(result.isCounted ? 'Counted!' : `${result.message} Not counted!`);
    vibrate(result.isCounted ? 500 : 2000);
    const remaining = result.isCounted ? '' : (result.remaining ?? text);
    // Codes scanned during the request weren't sent, so they stay.
    setText((current) => (current.startsWith(text) ? remaining + current.slice(text.length) : current));
  }

  return (
    <View style={styles.panel}>
      <Text tone="soft" style={styles.note}>
        Note: Only comma separated barcodes
      </Text>
      {message ? <Text variant="title">{message}</Text> : null}
      <TextInput
        ref={input}
        aria-label="Barcodes"
        value={text}
        onChangeText={setText}
        placeholder={placeholder}
        placeholderTextColor={colors.textSoft}
        multiline
        autoFocus
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        underlineColorAndroid="transparent"
        style={styles.input}
      />
      <Button title="Submit" busy={busy} onPress={() => submit(send)} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, gap: space(3), padding: space(4) },
  note: { padding: space(3), borderRadius: radius.control, backgroundColor: colors.line },
  input: {
    flex: 1,
    padding: space(3),
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.control,
    backgroundColor: colors.card,
    outlineColor: colors.brand,
    textAlignVertical: 'top',
    ...inputText,
  },
});
