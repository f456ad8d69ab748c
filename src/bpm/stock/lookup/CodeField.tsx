import { StyleSheet } from 'react-native';
import { FormField } from '@/core/forms/FormField';
import { InputRow } from '@/core/forms/FormRows';
import { go } from '@/core/navigation/navigation';
import { colors, radius, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { Touchable } from '@/core/widgets/Touchable';

interface CodeFieldProps {
  code: string;
  /** A typed code arrives trimmed, a scanned one as it was read. */
  onChange: (code: string) => void;
  /** Called for the search key, which a hardware scanner also sends. */
  onSubmit: () => void;
  /** Puts a large scan button above the field, in place of the small one inside it. */
  scanFirst?: boolean;
}

const label = 'SKU/EAN Code';

/** A product code, typed or scanned. */
export function CodeField({ code, onChange, onSubmit, scanFirst = false }: CodeFieldProps) {
  const scan = () => go('BPMScanItemDetails', { flag: 'ProductDetails', scanCallBackF: onChange });
  return (
    <FormField label={label}>
      {scanFirst && (
        <Touchable aria-label="Scan" onPress={scan} style={styles.scan}>
          <Icon name="barcode-outline" size={112} color={colors.brand} />
        </Touchable>
      )}
      <InputRow
        aria-label={label}
        placeholder={scanFirst ? 'Enter SKU/EAN Code' : 'Enter SKU Code'}
        value={code}
        onChange={(text) => onChange(text.trim())}
        onSubmitEditing={onSubmit}
        returnKeyType="search"
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        end={!scanFirst && <IconButton icon="scan" label="Scan" color={colors.brand} onPress={scan} />}
      />
    </FormField>
  );
}

const styles = StyleSheet.create({
  scan: {
    alignItems: 'center',
    marginBottom: space(2),
    padding: space(6),
    borderRadius: radius.control,
    backgroundColor: colors.brandSoft,
  },
});
