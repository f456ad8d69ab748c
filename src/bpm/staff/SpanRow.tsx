import { StyleSheet, useWindowDimensions, View } from 'react-native';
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

/** A start and an end: two times side by side, two dates or large type below one another. */
export function SpanRow({ name, showsName = false, mode = 'time', value, onChange }: SpanRowProps) {
  const { fontScale } = useWindowDimensions();
  const isStacked = mode === 'date' || fontScale > 1.3;
  const box = (end: keyof Span) => (
    <View style={!isStacked && styles.half}>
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
      <View style={isStacked ? styles.stack : styles.row}>
        {box('from')}
        {isStacked ? null : <Text tone="soft">to</Text>}
        {box('to')}
      </View>
    </FormField>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
  stack: { gap: space(2) },
  half: { flex: 1 },
});
