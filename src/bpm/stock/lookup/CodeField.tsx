import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormField } from '@/core/forms/FormField';
import { go } from '@/core/navigation/navigation';
import { ScanField } from '@/core/scanning/ScanField';
import { colors, radius, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { Touchable } from '@/core/widgets/Touchable';

interface CodeFieldProps {
  /** A typed code arrives trimmed, one from the camera as it was read. */
  onChange: (code: string) => void;
  /** Called for the search key, which a hardware scanner also sends. */
  onSubmit: (code: string) => void;
  /** Takes the focus back, for the next code. */
  holdsFocus?: boolean;
  /** Puts a large scan button above the field, in place of the small one beside it. */
  scanFirst?: boolean;
}

const label = 'SKU/EAN Code';

/** A product code, typed or scanned. */
export function CodeField({ onChange, onSubmit, holdsFocus, scanFirst = false }: CodeFieldProps) {
  const [fromCamera, setFromCamera] = useState({ code: '', count: 0 });

  function take(code: string) {
    setFromCamera(({ count }) => ({ code, count: count + 1 }));
    onChange(code);
  }

  const scan = () => go('BPMScanItemDetails', { flag: 'ProductDetails', scanCallBackF: take });
  return (
    <FormField label={label}>
      {scanFirst && (
        <Touchable aria-label="Scan" onPress={scan} style={styles.scan}>
          <Icon name="barcode-outline" size={112} color={colors.brand} />
        </Touchable>
      )}
      <View style={styles.row}>
        <View style={styles.field}>
          <ScanField
            // The field holds its own text, so another one takes a new field.
            key={fromCamera.count}
            aria-label={label}
            placeholder={scanFirst ? 'Enter SKU/EAN Code' : 'Enter SKU Code'}
            initialText={fromCamera.code}
            keepsCode
            holdsFocus={holdsFocus}
            onTextChange={(text) => onChange(text.trim())}
            onScan={(text) => {
              const code = text.trim();
              onChange(code);
              onSubmit(code);
            }}
          />
        </View>
        {!scanFirst && <IconButton icon="scan" label="Scan" color={colors.brand} onPress={scan} />}
      </View>
    </FormField>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1 },
  scan: {
    alignItems: 'center',
    marginBottom: space(2),
    padding: space(6),
    borderRadius: radius.control,
    backgroundColor: colors.brandSoft,
  },
});
