import { StyleSheet, View } from 'react-native';
import { RecordRow } from '@/core/lists/RecordRow';
import { RowActions } from '@/core/lists/RowActions';
import { useUser } from '@/core/session/session';
import { space } from '@/core/theme';
import { dateTimeText } from '@/core/values/dates';
import { Fact } from '@/core/widgets/Fact';
import { Picture } from '@/core/widgets/Picture';
import { hasHistory, type Move, movesFor, type StockRequestRecord, statusPill } from './requests';

interface RequestRowProps {
  request: StockRequestRecord;
  onMove: (move: Move) => void;
  onHistory: () => void;
}

export function RequestRow({ request, onMove, onHistory }: RequestRowProps) {
  const { UserId } = useUser();
  const actions = [
    ...movesFor(request, UserId).map((move) => ({ ...move, onPress: () => onMove(move) })),
    ...(hasHistory(request) ? [{ title: 'History', onPress: onHistory }] : []),
  ];
  const remarks = [
    ['Req Comments:', request.description],
    ['Accepted by:', request.assigned_to],
    ['Apt Comments:', request.ticket_priority],
    ['Accepted on:', dateTimeText(request.created_date_time)],
  ] as const;

  return (
    <RecordRow
      wide
      title={`No:${request.number}`}
      badge={statusPill(request.voucher_status)}
      reference={dateTimeText(request.created_date)}
      footer={<RowActions actions={actions} />}
    >
      <View style={styles.product}>
        <Picture uri={request.image_url} size={80} />
        <View style={styles.facts}>
          <Fact label="Req By:" value={request.raised_by} />
          <Fact label="Style:" value={`${request.sku_name} ${request.the_sku} ${request.the_ean}`} />
          <View style={styles.variant}>
            <Fact label="Size:" value={request.size} />
            <Fact label="Color:" value={request.color} />
            <Fact label="Qty:" value={request.value} strong />
          </View>
          <Fact label="Store:" value={request.phone} />
        </View>
      </View>
      {remarks.map(([label, value]) => (value ? <Fact key={label} label={label} value={value} /> : null))}
    </RecordRow>
  );
}

const styles = StyleSheet.create({
  product: { flexDirection: 'row', gap: space(3), marginVertical: space(1) },
  facts: { flex: 1, gap: 2 },
  variant: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space(3) },
});
