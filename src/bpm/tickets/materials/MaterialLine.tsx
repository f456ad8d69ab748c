import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordRow } from '@/core/lists/RecordRow';
import { space } from '@/core/theme';
import { Fact } from '@/core/widgets/Fact';
import { type Figure, FigureGrid } from '@/core/widgets/FigureGrid';

interface MaterialLineProps {
  line: { the_sku_name: string; the_sku: string; uom?: string };
  quantities: readonly Figure[];
  date?: string;
  /** The line's controls. */
  right?: ReactNode;
  footer?: ReactNode;
}

/** A material or stationery item with its quantities. */
export function MaterialLine({ line, quantities, date, right, footer }: MaterialLineProps) {
  return (
    <RecordRow
      title={line.the_sku_name}
      lines={[
        ['SKU:', line.the_sku],
        ['UOM:', line.uom || 'NA'],
      ]}
      right={right}
      footer={footer}
    >
      <View style={styles.quantities}>
        <FigureGrid rows={[quantities.slice(0, 3), quantities.slice(3)].filter((row) => row.length > 0)} />
      </View>
      {date ? <Fact label="Date:" value={date} /> : null}
    </RecordRow>
  );
}

const styles = StyleSheet.create({ quantities: { marginVertical: space(1) } });
