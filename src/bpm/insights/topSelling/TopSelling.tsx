import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PickRow } from '@/core/forms/FormRows';
import { Screen } from '@/core/frame/Screen';
import { ListTop } from '@/core/lists/ListTop';
import { PagedList, ReloadButton } from '@/core/lists/PagedList';
import { countedTitle, usePagedList } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { useUser } from '@/core/session/session';
import { colors, space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { Card } from '@/core/widgets/Card';
import { Message } from '@/core/widgets/Message';
import { Picture } from '@/core/widgets/Picture';
import { QuantityPill } from '@/core/widgets/QuantityPill';
import { Text } from '@/core/widgets/Text';
import { type DailySalesRow, type LoadReport, loadDailySales, styleReports, type TopStyleRow } from './reports';

/** A store's sales on each day of last week, or its best-selling styles. */
export function TopSelling({ route }: ScreenProps<'BPMTopSellingStylesAndSales'>) {
  const { flag } = route.params;
  return flag === 'LWSales' ? (
    <StoreReport key={flag} title="Last Week Sales" load={loadDailySales} renderRow={(row) => <Day row={row} />} />
  ) : (
    <StoreReport key={flag} {...styleReports[flag]} renderRow={(row) => <Style row={row} />} />
  );
}

type Store = { name: string; guid_id: string };

interface StoreReportProps<Row> {
  title: string;
  load: LoadReport<Row>;
  renderRow: (row: Row) => ReactElement;
}

function StoreReport<Row>({ title, load, renderRow }: StoreReportProps<Row>) {
  const navigation = useNavigation();
  const [store, setStore] = useState<Store>();
  const list = usePagedList(async () => (store ? load(store.guid_id) : { rows: [] }), { lazy: true });

  async function chooseStore() {
    const chosen = await pick(navigation, 'BPMAdminAuditCommonList', {
      pageTitle: 'Facility',
      flag: 'Facility',
    });
    if (!chosen) return;
    setStore(chosen);
    list.reload();
  }

  return (
    <Screen
      title={countedTitle(title, list.total)}
      right={store && <ReloadButton list={list} color={colors.onBrand} />}
    >
      <ListTop>
        <View style={styles.wide}>
          <PickRow label="Store" required value={store?.name} icon="chevron-forward" onPress={chooseStore} />
        </View>
      </ListTop>
      {store ? (
        <PagedList list={list} renderRow={renderRow} />
      ) : (
        <Message icon="storefront-outline" text="Choose a store to see its figures" />
      )}
    </Screen>
  );
}

function Day({ row }: { row: DailySalesRow }) {
  return (
    <Card inList style={styles.row}>
      <Text style={styles.wide}>{formatDateTimeF('date', row.transactionDate, 'Do MMMM YYYY, dddd')}</Text>
      <QuantityPill quantity={row.netSales} />
    </Card>
  );
}

function Style({ row }: { row: TopStyleRow }) {
  const { Currency } = useUser();
  return (
    <Card inList style={styles.row}>
      <Picture uri={row.item_image} size={60} />
      <View style={styles.texts}>
        <View style={styles.name}>
          <Text variant="title" numberOfLines={2} style={styles.wide}>
            {row.item_style_name}
          </Text>
          <Text tone="brand" strong>{`Rank: ${row.rank} `}</Text>
        </View>
        <Text variant="caption" tone="soft">{`Color: ${row.item_color}  Current stock: ${row.current_stock}`}</Text>
        <Text>
          <Text strong>{'Sale: '}</Text>
          {`Qty: ${row.net_sales_qty}  Amt: ${Currency} ${row.net_sales_amt}`}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  wide: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: space(3),
  },
  texts: { flex: 1, gap: space(1) },
  name: { flexDirection: 'row', alignItems: 'baseline', gap: space(2) },
});
