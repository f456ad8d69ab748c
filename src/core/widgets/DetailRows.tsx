import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { divider, space } from '@/core/theme';
import { Card } from './Card';
import { Text } from './Text';

export type DetailRow = readonly [label: string, value: ReactNode];

interface DetailRowsProps {
  rows: readonly DetailRow[];
  /** Gives the labels most of the width, for short values. */
  longLabels?: boolean;
}

/** A record's fields: name at the left, value at the right. */
export function DetailRows({ rows, longLabels = false }: DetailRowsProps) {
  return (
    <View style={styles.rows}>
      {rows.map(([label, value], index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: labels that come from the backend can repeat
        <View key={index} style={[styles.row, index > 0 && styles.ruled]}>
          <Text tone="soft" style={longLabels ? styles.longLabel : styles.label}>
            {/* A colon never wraps onto a line of its own. */}
            {label.replace(' :', '\u00a0:')}
          </Text>
          {typeof value === 'object' ? (
            <View style={styles.end}>{value}</View>
          ) : (
            <Text style={styles.value} selectable>
              {value}
            </Text>
          )}
        </View>
      ))}
    </View>
  );
}

/** A section of a details screen that holds nothing but fields. */
export function DetailCard({ title, ...fields }: DetailRowsProps & { title?: string }) {
  return (
    <Card title={title}>
      <DetailRows {...fields} />
    </Card>
  );
}

const styles = StyleSheet.create({
  /** The outer rows' padding would add to the card's. */
  rows: { marginVertical: -space(2) },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: space(4), paddingVertical: space(3) },
  ruled: divider.top,
  label: { maxWidth: '55%' },
  longLabel: { maxWidth: '75%' },
  value: { flex: 1, minWidth: 0, fontWeight: '500', textAlign: 'right' },
  end: { flex: 1, alignItems: 'flex-end' },
});
