import { StyleSheet, View } from 'react-native';
import { FormField } from '@/core/forms/FormField';
import { DateRow } from '@/core/forms/FormRows';
import { space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';

export type Span = { from?: Date; to?: Date };

interface SpanRowProps {
  /** Names the two boxes, as in "Monday from" and "Monday to". */
  name: string;
  showsName?: boolean;
  mode?: keyof typeof placeholders;
  value: Span;
  onChange: (span: Span) => void;
}

const placeholders = { date: 'YYYY/MM/DD', time: 'hh:mm A' };

/** A start and an end side by side. */
export function SpanRow({ name, showsName = false, mode = 'time', value, onChange }: SpanRowProps) {
  const box = (end: keyof Span) => (
    <View style={mode === 'date' ? styles.dateBox : styles.box}>
      <DateRow
        name={`${name} ${end}`}
        mode={mode}
        placeholder={placeholders[mode]}
        value={value[end]}
        onChange={(date) => onChange({ ...value, [end]: date })}
      />
    </View>
  );
  return (
    <FormField label={showsName ? name : undefined}>
      <View style={styles.row}>
        {box('from')}
        <Text tone="soft">to</Text>
        {box('to')}
      </View>
    </FormField>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space(1) },
  box: { flex: 1 },
  /** Two dates don't fit on one line of a small phone. */
  dateBox: { flexGrow: 1, flexBasis: 150 },
});
