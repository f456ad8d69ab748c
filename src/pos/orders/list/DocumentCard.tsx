import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { isSuccess } from '@/core/backend/result';
import { useSubmit } from '@/core/backend/useSubmit';
import { RecordRow } from '@/core/lists/RecordRow';
import { go } from '@/core/navigation/navigation';
import { useSession } from '@/core/session/session';
import { colors, space } from '@/core/theme';
import { Badge } from '@/core/widgets/Badge';
import { Button } from '@/core/widgets/Button';
import { Chevron } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { outputDocument, reportUnavailable } from '../actions';
import { FactRows } from '../FactRows';
import type { DocumentKind, DocumentRow, RowAction } from '../kinds/documentKinds';
import { loadOrderForReturn } from '../requests';
import type { DocumentFlag } from '../screens';

interface DocumentCardProps {
  flag: DocumentFlag;
  kind: DocumentKind;
  row: DocumentRow;
  /** The order couldn't be loaded for a return. */
  onError: (message: string) => void;
}

export function DocumentCard(props: DocumentCardProps) {
  const { flag, kind, row } = props;
  const currency = useSession((session) => session.CurrencySymbol);
  const { title, date, rows, badges } = kind.card(row, currency);
  return (
    <RecordRow
      wide
      title={title}
      right={
        <View style={styles.date}>
          <Text variant="caption" tone="soft">
            {date}
          </Text>
          <Chevron />
        </View>
      }
      onPress={() => go('POSOrderDetails', { flag, [kind.rowParam]: row })}
      footer={
        // Keyed, so that a recycled card doesn't inherit another document's spinner.
        <View key={row.guid_id} style={styles.actions}>
          {kind.actions.map((action) => (
            <ActionButton key={action} action={action} {...props} />
          ))}
        </View>
      }
    >
      {badges ? (
        <View style={styles.badges}>
          {badges.map((badge) => (
            <Badge key={badge.text} {...badge} />
          ))}
        </View>
      ) : null}
      <FactRows spread rows={rows} />
    </RecordRow>
  );
}

const icons: Record<RowAction, string> = {
  Return: 'arrow-undo-outline',
  Recall: 'refresh-outline',
  Remove: 'trash-outline',
  Print: 'print-outline',
};

function ActionButton({ action, flag, kind, row, onError }: DocumentCardProps & { action: RowAction }) {
  const navigation = useNavigation();
  const { busy, submit } = useSubmit();

  async function startReturn() {
    const result = await loadOrderForReturn(row.guid_id);
    // The cashier may have opened another order meanwhile.
    if (!navigation.isFocused()) return;
    if (!isSuccess(result)) return onError(result.StatusMessage);
    go('POSOrderItemList', { flag, orderItemsType: 'return', orderDetails: result.Response, [kind.rowParam]: row });
  }

  async function run() {
    if (action === 'Print') await outputDocument('print', kind, row);
    else if (action === 'Return' && flag === 'order') await startReturn();
    else reportUnavailable(action);
  }

  return <Button kind="text" title={action} icon={icons[action]} busy={busy} onPress={() => submit(run)} />;
}

const styles = StyleSheet.create({
  date: { flexDirection: 'row', alignItems: 'center', gap: space(1), marginRight: -space(1) },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: space(1), marginVertical: space(1) },
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    paddingHorizontal: space(1),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
});
