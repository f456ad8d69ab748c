import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReturn } from '@/core/focus/useReturn';
import { SearchBox } from '@/core/lists/SearchBox';
import { ScanField } from '@/core/scanning/ScanField';
import { StrayCodes } from '@/core/scanning/StrayCodes';
import { useHandScanner } from '@/core/session/handScanner';
import { colors } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';

interface EntryFieldProps {
  /** What the field takes, such as "code". */
  subject: string;
  search: string;
  onSearchChange: (text: string) => void;
  onSearch: () => void;
  onScan: (text: string) => void;
  isScanning: boolean;
  /** Without it there is no switch, and the mode stays. */
  onSwitch?: (isScanning: boolean) => void;
}

/** Searches or scans. The text carries over when the mode changes. */
export function EntryField({ subject, search, onSearchChange, isScanning, onSwitch, ...entry }: EntryFieldProps) {
  const [carriedOver, setCarriedOver] = useState('');
  // Not state: a scanner's keys must not render the screen.
  const scanText = useRef('');

  const switchMode = () => {
    if (!isScanning) {
      setCarriedOver(search);
      scanText.current = search;
    } else if (scanText.current !== search) {
      onSearchChange(scanText.current);
    }
    onSwitch?.(!isScanning);
  };

  const hasHandScanner = useHandScanner();
  useReturn(() => hasHandScanner && !isScanning && onSwitch && switchMode());

  return (
    <>
      {isScanning ? (
        <View style={styles.field}>
          <ScanField
            placeholder={`Scan by ${subject}`}
            initialText={carriedOver}
            onTextChange={(text) => {
              scanText.current = text;
            }}
            onScan={entry.onScan}
            hasScanButton
            holdsFocus
          />
        </View>
      ) : (
        <>
          <StrayCodes />
          <SearchBox
            placeholder={`Search by ${subject}`}
            value={search}
            onChange={onSearchChange}
            onSubmit={entry.onSearch}
          />
        </>
      )}
      {onSwitch && (
        <IconButton
          icon="swap-horizontal"
          label={isScanning ? 'Switch to search' : 'Switch to scan'}
          color={colors.brand}
          onPress={switchMode}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ field: { flex: 1 } });
