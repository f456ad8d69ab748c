import { StyleSheet, View } from 'react-native';
import { useChanges } from '@/core/backend/changes';
import { post } from '@/core/backend/requests';
import { asPage, listUnder } from '@/core/backend/responses';
import { useReturn } from '@/core/focus/useReturn';
import { PlainListScreen } from '@/core/lists/PlainListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { countedTitle, usePagedList } from '@/core/lists/usePagedList';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { StrayCodes } from '@/core/scanning/StrayCodes';
import { currentUser } from '@/core/session/session';
import { colors, space } from '@/core/theme';
import * as s from '@/core/values/shape';
import { FigureGrid } from '@/core/widgets/FigureGrid';
import { IconButton } from '@/core/widgets/IconButton';

const shipmentItem = s.record({
  imageURL: s.text,
  item: s.text,
  description: s.text,
  qtyExpected: s.number,
  qtyReceived: s.number,
});
type ShipmentItemRow = s.Of<typeof shipmentItem>;

/** The items of one shipment, with a button to receive its cartons. */
export function ShipmentItems({ route }: ScreenProps<'BPMAdminStoreGRNListItems'>) {
  const { asn = '' } = route.params;
  const list = usePagedList(() => {
    const body = { facility_guid: currentUser().StoreGuid, asn };
    return post('bring_pending_shipment_items_by_asn', body, listUnder('items', shipmentItem)).then(asPage);
  });
  useReturn(list.renew);
  // For cartons that were still being sent when the scanner closed.
  useChanges(list.renew, { only: 'done' });

  const scan = () => go('BPMAuditScan', { flag: 'grn', asn });
  return (
    <>
      <StrayCodes />
      <PlainListScreen
        title={countedTitle(`Shipment - ${asn}`, list.total)}
        right={<IconButton icon="scan" label="Scan cartons" color={colors.onBrand} onPress={scan} />}
        list={list}
        renderRow={(row) => <ItemRow {...row} />}
      />
    </>
  );
}

function ItemRow({ imageURL, item, description, qtyExpected, qtyReceived }: ShipmentItemRow) {
  return (
    <RecordRow picture={imageURL} title={item} lines={[['Description:', description]]}>
      <View style={styles.figures}>
        <FigureGrid
          rows={[
            [
              ['Expected qty:', qtyExpected],
              ['Received qty:', qtyReceived],
            ],
          ]}
        />
      </View>
    </RecordRow>
  );
}

const styles = StyleSheet.create({ figures: { marginTop: space(1) } });
