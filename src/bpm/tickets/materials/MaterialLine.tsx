import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RecordRow } from '@/core/lists/RecordRow';
import { space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';

interface MaterialLineProps {
  line: { the_sku_name: string; the_sku: string; uom?: string };
  quantities: readonly (readonly [label: string, value: string | number])[];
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
        {quantities.map(([label, value]) => (
          <Text key={label} tone="soft">
            {label} <Text strong>{value}</Text>
          </Text>
        ))}
      </View>
      {date ? (
        <Text tone="soft">
          Date: <Text>{date}</Text>
        </Text>
      ) : null}
    </RecordRow>
  );
}

const styles = StyleSheet.create({ quantities: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space(4) } });
