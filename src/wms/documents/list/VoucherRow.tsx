import { StyleSheet, View } from 'react-native';
import { RecordRow } from '@/core/lists/RecordRow';
import { useMoneyText } from '@/core/session/useMoneyText';
import { divider, space, touch } from '@/core/theme';
import { dateTimeText } from '@/core/values/dates';
import { Fact } from '@/core/widgets/Fact';
import { Chevron } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { RowLine } from '../../documentTypes';
import type { VoucherListRow } from '../listRow';
import { statusName, statusTone } from '../status';

interface VoucherRowProps {
  row: VoucherListRow;
  lines: readonly RowLine[];
  onDetails: () => void;
  onItems: () => void;
}

export function VoucherRow({ row, lines, onDetails, onItems }: VoucherRowProps) {
  const money = useMoneyText();
  return (
    <RecordRow
      wide
      title={row.number}
      picture={row.image_url}
      lines={[...lines.map(([label, field]) => [label, row[field]] as const), ['On:', dateTimeText(row.created_date)]]}
      badge={{ text: statusName(row.voucher_status), tone: statusTone(row.voucher_status) }}
      onPress={onDetails}
      footer={
        <Touchable onPress={onItems} style={styles.items}>
          <View style={styles.totals}>
            <Text tone="brand" strong>
              {row.total_items} Item(s)
            </Text>
            <Fact label="Qty:" value={row.quantity} />
            <Fact label="Tol:" value={money(row.total)} />
          </View>
          <Chevron />
        </Touchable>
      }
    />
  );
}

const styles = StyleSheet.create({
  items: {
    minHeight: touch.min,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space(4),
    paddingVertical: space(2),
    ...divider.top,
  },
  totals: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: space(4) },
});
