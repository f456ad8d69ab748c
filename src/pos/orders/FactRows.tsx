import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme';
import { Fact } from '@/core/widgets/Fact';
import { Text } from '@/core/widgets/Text';
import type { Labelled } from './kinds/texts';

interface FactRowsProps {
  rows: readonly (readonly Labelled[])[];
  /** A row of two becomes two columns, the second at the right edge. */
  spread?: boolean;
}

/** Rows of labelled values, which wrap where they don't fit. */
export function FactRows({ rows, spread = false }: FactRowsProps) {
  return rows.map((facts) => {
    const isSpread = spread && facts.length === 2;
    return (
      <View key={facts[0]?.[0]} style={[styles.row, !isSpread && styles.wrapping]}>
        {facts.map(([label, value], index) => (
          <View key={label} style={isSpread && index === 0 ? styles.first : styles.fact}>
            {label ? <Fact label={label} value={value} /> : <Text tone="soft">{value}</Text>}
          </View>
        ))}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', columnGap: space(3), rowGap: space(1) },
  wrapping: { flexWrap: 'wrap' },
  first: { flex: 1 },
  fact: { maxWidth: '100%' },
});
