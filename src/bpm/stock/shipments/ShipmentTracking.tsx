import { StyleSheet, View } from 'react-native';
import { post } from '@/core/backend/requests';
import { asPage, listUnder } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import { PlainListScreen } from '@/core/lists/PlainListScreen';
import { usePagedList } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { currentUser } from '@/core/session/session';
import { colors, PredefinedColors, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { type Stop, shipmentLeg, tracksOf } from './tracks';

/** Where a shipment has been on its way to the store. */
export function ShipmentTracking({ route }: ScreenProps<'BPMShipmentStatusTracking'>) {
  const { asn = '', sourceId } = route.params.dataRow;
  const list = usePagedList(async () => {
    const user = currentUser();
    const body = { facility_guid: user.StoreGuid, asn };
    const result = await post('bring_shipment_tracking_by_asn', body, listUnder('shipment_status', shipmentLeg));
    return asPage(mapResult(result, (legs) => tracksOf(legs, sourceId, user)));
  });

  const isMulti = list.rows.length > 1;
  return (
    <PlainListScreen
      title={`ASN: ${asn}`}
      list={list}
      renderRow={(stops, index) => <Track title={isMulti ? `Shipment:${index + 1}` : undefined} stops={stops} />}
    />
  );
}

function Track({ title, stops }: { title?: string; stops: Stop[] }) {
  return (
    <Card inList title={title} style={styles.track}>
      <View role="list">
        {stops.map((stop, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a shipment can pass one place twice
          <StopRow key={index} {...stop} isFirst={index === 0} isLast={index === stops.length - 1} />
        ))}
      </View>
    </Card>
  );
}

function StopRow({ place, isDelivered, details, isFirst, isLast }: Stop & { isFirst: boolean; isLast: boolean }) {
  const color = isDelivered ? PredefinedColors.offerGreenClr : colors.border;
  const line = { backgroundColor: color };
  return (
    <View role="listitem" style={styles.stop}>
      <View role="img" aria-label={isDelivered ? 'Delivered' : 'Not delivered'} style={styles.rail}>
        <View style={[styles.lineAbove, !isFirst && line]} />
        <Icon name={isDelivered ? 'checkbox' : 'square-outline'} size={25} color={color} />
        <View style={[styles.lineBelow, !isLast && line]} />
      </View>
      <View style={styles.texts}>
        <Text variant="title">{place}</Text>
        {details.map(([label, value]) => (
          <Fact key={label} label={label} value={value} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { gap: 0 },
  stop: { flexDirection: 'row', gap: space(3) },
  rail: { alignItems: 'center' },
  lineAbove: { width: 5, height: space(2) },
  lineBelow: { width: 5, flex: 1 },
  texts: { flex: 1, gap: space(1), paddingVertical: space(3) },
});
