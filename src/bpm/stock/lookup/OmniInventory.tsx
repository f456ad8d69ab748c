import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { post } from '@/core/backend/requests';
import { envelope, pageFailure } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { useReturn } from '@/core/focus/useReturn';
import { Screen } from '@/core/frame/Screen';
import { ListTop } from '@/core/lists/ListTop';
import { PagedList, ReloadButton } from '@/core/lists/PagedList';
import { RecordRow } from '@/core/lists/RecordRow';
import { countedTitle, usePagedList } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { currentUser } from '@/core/session/session';
import { useMoneyText } from '@/core/session/useMoneyText';
import { colors, space } from '@/core/theme';
import { unknownFigure } from '@/core/values/numbers';
import * as s from '@/core/values/shape';
import { withCode } from '@/core/values/withCode';
import { Fact } from '@/core/widgets/Fact';
import { QuantityPill } from '@/core/widgets/QuantityPill';
import { stockFailure } from './stockFailure';

const facilityStock = s.record({
  facility_id: s.number,
  facility_name: s.text,
  price: s.text,
  quantity: s.number,
  image_url: s.text,
  brand: s.text,
  style_code: s.text,
  the_sku: s.text,
  the_sku_name: s.text,
  color: s.text,
  size: s.text,
});
type FacilityStockRow = s.Of<typeof facilityStock>;

const inventory = s.record({ ListData: s.list(facilityStock), total: s.number });

/** The stock of one variant in every facility. */
export function OmniInventory({ route }: ScreenProps<'BPMInventoryStoreWiseList'>) {
  const money = useMoneyText();
  const barcode = route.params?.barcode ?? '';
  const [total, setTotal] = useState(barcode ? undefined : 0);
  const list = usePagedList(async () => {
    if (!barcode) return { rows: [] };
    const result = await loadInventory(barcode);
    if (!isSuccess(result)) {
      return pageFailure(result, stockFailure('inventory', currentUser().CompanyCode, result));
    }
    setTotal(result.Response.total);
    return { rows: result.Response.ListData, total: result.Response.ListData.length };
  });
  useReturn(list.renew);

  const [variant] = list.rows;
  return (
    <Screen
      title={countedTitle('Omni Inventory', list.total)}
      right={<ReloadButton list={list} color={colors.onBrand} />}
    >
      <ListTop
        below={
          <View style={styles.summary}>
            {variant && <Identity {...variant} />}
            <View style={styles.pair}>
              <Fact label="Barcode:" value={barcode} />
              <Fact label="Tol. Inv:" value={total ?? unknownFigure} strong />
            </View>
          </View>
        }
      />
      <PagedList
        list={list}
        renderRow={(row) => (
          <RecordRow
            picture={row.image_url}
            title={row.facility_name}
            lines={[['Price :', row.price && money(row.price, 'bare')]]}
            right={<QuantityPill quantity={row.quantity} />}
          />
        )}
      />
    </Screen>
  );
}

function loadInventory(barcode: string) {
  const { CompanyCode, StoreCode } = currentUser();
  return post(
    'BringFacilityWiseProductQuantity',
    { selected_facility: '', company_code: CompanyCode, barcode, store_code: StoreCode, required_barcode: barcode },
    envelope(inventory),
  );
}

function Identity({ brand, style_code, the_sku, the_sku_name, color, size }: FacilityStockRow) {
  return (
    <>
      <View style={styles.pair}>
        <Fact label="Brand:" value={brand} />
        <Fact label="Style:" value={style_code} />
      </View>
      <Fact label="SKU:" value={withCode(the_sku, the_sku_name)} />
      <View style={styles.pair}>
        <Fact label="Color:" value={color} />
        <Fact label="Size:" value={size} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  summary: { gap: space(2), paddingHorizontal: space(4) },
  pair: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: space(4) },
});
