import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors, FontSize, space } from '@/core/theme';

export type DetailRow = readonly [label: string, value: ReactNode];

/** A record's fields: name at the left, value at the right. */
export function DetailRows({ rows }: { rows: readonly DetailRow[] }) {
  return (
    <View>
      {rows.map(([label, value], place) => (
        <View key={label} style={[styles.row, place > 0 && styles.ruled]}>
          <Text style={styles.label}>{label}</Text>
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: space(4), paddingVertical: space(3) },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  label: { flex: 2, color: colors.textSoft, fontSize: FontSize.m },
  value: { flex: 3, color: colors.text, fontSize: FontSize.m, fontWeight: '500', textAlign: 'right' },
  end: { flex: 3, alignItems: 'flex-end' },
});
