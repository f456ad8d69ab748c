/*
 * Shows the lines of an audit in a panel as a table, with the mail and stock update buttons in its
 * footer. The audit's status decides both the buttons and the columns. The button props come from
 * the caller's `useAuditActions`, so locks and progress are kept outside the panel and outlast its
 * closing.
 */
import { StyleSheet, View } from 'react-native';
import { EnumTypes } from '@/core/constants/enums';
import { ListTop } from '@/core/lists/ListTop';
import { PagedList } from '@/core/lists/PagedList';
import { usePagedList } from '@/core/lists/usePagedList';
import { Panel } from '@/core/modals/Panel';
import { colors, divider, space } from '@/core/theme';
import { GetCorrespondingKey } from '@/core/values/lookups';
import { Badge } from '@/core/widgets/Badge';
import { Button } from '@/core/widgets/Button';
import { Text } from '@/core/widgets/Text';
import { type AuditSkuLine, loadAllLines, offersOf, type StockAuditRecord, statusTones } from './audit';
import type { ActionButton } from './useAuditActions';

/**
 * The title is column head, React key and part of the spoken label, so it must be unique. `as
 * const` keeps the field names literal, which lets `line[field]` be typed as a number.
 */
const allColumns = [
  { title: 'System', field: 'order_quantity' },
  { title: 'Scanned', field: 'received_quantity' },
  { title: 'Short', field: 'short_quantity' },
] as const;

type Columns = readonly (typeof allColumns)[number][];

/**
 * The columns for a count that is still blind: System and Short would both give the expected
 * quantity away. The choice goes by title, so renaming 'Scanned' has to be done here too.
 */
const blindColumns: Columns = allColumns.filter(({ title }) => title === 'Scanned');

interface VariancesReportProps {
  audit: StockAuditRecord;
  actionButton: ActionButton;
  visible: boolean;
  onClose: () => void;
}

/** Every SKU of an audit: counted against system quantity. */
export function VariancesReport({ audit, actionButton, visible, onClose }: VariancesReportProps) {
  // Status 3 gives an outlined mail button beside the stock update, status 4 gives the mail button
  // alone as primary, and an audit that isn't closed has no footer. The report can also open right
  // after completion, when `audit` may still hold the status of its last load; it then shows the
  // blind columns.
  const offers = offersOf(audit.status);
  return (
    <Panel
      title="Variances Report"
      visible={visible}
      onClose={onClose}
      footer={
        offers.mail && (
          <>
            <Button kind={offers.stockUpdate ? 'outline' : 'primary'} {...actionButton('mail', audit)} />
            {offers.stockUpdate && <Button {...actionButton('updateStock', audit)} />}
          </>
        )
      }
    >
      <Lines audit={audit} columns={offers.variances ? allColumns : blindColumns} />
    </Panel>
  );
}

/** Mounts, and so loads, each time the report opens. */
function Lines({ audit, columns }: { audit: StockAuditRecord; columns: Columns }) {
  const list = usePagedList((request) => loadAllLines(audit, request));
  // The badge shows the name that belongs to the status number, and is left out when there is
  // none.
  const status = GetCorrespondingKey(EnumTypes.STOCK_AUDIT_STATUS, audit.status);
  return (
    <View style={styles.table}>
      <ListTop
        below={
          <>
            <View style={[styles.row, styles.status]}>
              <Text tone="soft">{'Status =>'}</Text>
              {status ? <Badge text={status} tone={statusTones[audit.status ?? 0]} /> : null}
            </View>
            <View style={styles.row}>
              <Text variant="caption" strong style={styles.variant}>
                Variant
              </Text>
              {columns.map(({ title }) => (
                <Text key={title} variant="caption" strong style={styles.figure}>
                  {title}
                </Text>
              ))}
            </View>
          </>
        }
      />
      <PagedList list={list} renderRow={(line) => <Line line={line} columns={columns} />} />
    </View>
  );
}

/**
 * The cells follow the same `columns` as the head, so the two stay aligned. A short quantity other
 * than 0, negative ones included, is shown in the danger tone. Each figure is labelled with its
 * column, since '5' alone says little when read aloud.
 */
function Line({ line, columns }: { line: AuditSkuLine; columns: Columns }) {
  return (
    <View accessible style={[styles.row, styles.line]}>
      <View style={styles.variant}>
        <Text strong>{line.the_sku}</Text>
        <Text variant="caption" tone="soft">{`Barcode: ${line.the_ean}`}</Text>
        <Text variant="caption" tone="soft">{`Color: ${line.color}  Size: ${line.size}`}</Text>
      </View>
      {columns.map(({ title, field }) => (
        <Text
          key={title}
          aria-label={`${title} ${line[field]}`}
          variant="title"
          tone={field === 'short_quantity' && line[field] !== 0 ? 'danger' : 'default'}
          style={styles.figure}
        >
          {line[field]}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { flex: 1, backgroundColor: colors.card },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space(4) },
  status: { gap: space(2), paddingBottom: space(1) },
  line: { paddingVertical: space(3), ...divider.bottom },
  variant: { flex: 2.4, gap: 2 },
  figure: { flex: 1, textAlign: 'right' },
});
