import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { EnumTypes } from '@/core/constants/enums';
import { BandFact, HeaderBand } from '@/core/frame/HeaderBand';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { mapColors, space } from '@/core/theme';
import { formatDateTimeF } from '@/core/values/dates';
import { GetCorrespondingKey, GetCorrespondingName } from '@/core/values/lookups';
import { Button } from '@/core/widgets/Button';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { Text } from '@/core/widgets/Text';
import type { MapFit } from '@/platform/map/types';
import { settings } from '@/settings';
import { statusTone } from '@/wms/public';
import { type AttendanceFieldVisit, loadRecord, namesOf, shifts } from '../visits/record';
import { noPlaces, type OnPlace, PlaceFields } from './PlaceFields';
import { fitTo, RouteMap, routeLine } from './RouteMap';
import { useLocationPermission } from './useLocationPermission';
import { useSimulatedTrack } from './useSimulatedTrack';

const destination = { latitude: 28.7041, longitude: 77.1025 };

/** A visit over a map. Its buttons only start and stop the track on screen, and the addresses move nothing. */
export function FieldSalesVisitDetailsAndTrack({ route }: ScreenProps<'FieldSalesVisitDetailsAndTrack'>) {
  const guid = route.params?.voucherDataFromList?.guid_id ?? '';
  const visit = useRequest(loadRecord, guid, { enabled: guid !== '' });
  const isAllowed = useLocationPermission();
  const [isRunning, setRunning] = useState(false);
  const { start, points } = useSimulatedTrack({ isAllowed, isRunning });
  const [places, setPlaces] = useState(noPlaces);
  const [fit, setFit] = useState<MapFit>();
  const from = start ?? settings.maps.center;

  useEffect(() => {
    if (start) setFit(fitTo([start, destination]));
  }, [start]);

  const setPlace: OnPlace = (flag, description) => {
    setPlaces({ ...places, [flag]: description });
    setFit(fitTo([from, destination]));
  };

  return (
    <Screen
      title="Visit Details"
      scroll
      footer={
        <>
          <ToggleButton title="Check In" onPress={() => setRunning(true)} />
          <ToggleButton title="Check Out" onPress={() => setRunning(false)} />
        </>
      }
    >
      <Details visit={visit.data} />
      <RetryBanner message={visit.message && "The visit can't be loaded right now."} onRetry={visit.reload} />
      <View style={styles.map}>
        <PlaceFields places={places} onPlace={setPlace} />
        <RouteMap
          lines={[
            { name: 'Straight line', coordinates: [from, destination], color: mapColors.straightLine },
            routeLine(points, 'Track'),
          ]}
          markers={[
            { id: 'from', coordinate: from },
            { id: 'to', coordinate: destination },
            { id: 'user', coordinate: points.at(-1) ?? from, description: settings.maps.positionText, isPerson: true },
          ]}
          fit={fit}
          showsUser={isAllowed}
        />
      </View>
    </Screen>
  );
}

function Details({ visit }: { visit?: AttendanceFieldVisit }) {
  const names = visit && namesOf(visit);
  const dates = visit && [
    formatDateTimeF('datetime', visit.from_date, 'YYYY Do MMM HH:mm A'),
    formatDateTimeF('datetime', visit.end_date, 'Do MMM HH:mm A'),
  ];
  const status = GetCorrespondingKey(EnumTypes.VOUCHER_STATUS_TYPE, visit?.voucher_status);
  return (
    <HeaderBand>
      <BandFact label="Visit No: " value={visit?.guid_id} variant="caption" />
      <Text tone="onBrand">{dates?.filter(Boolean).join(' to ')}</Text>
      <BandFact label="Shift: " value={visit && GetCorrespondingName(shifts, visit.shift_type)} />
      <BandFact label="User: " value={visit?.user_name} />
      <BandFact label="Partner: " value={names?.partner} />
      <BandFact label="Facility: " value={names?.location} />
      <BandFact label="Description: " value={visit?.comments} />
      <BandFact label="Status: " value={{ text: status || '', tone: statusTone(visit?.voucher_status ?? 0) }} />
    </HeaderBand>
  );
}

/** Every press flips its check mark, whatever the track does. */
function ToggleButton({ title, onPress }: { title: string; onPress: () => void }) {
  const [isMarked, setMarked] = useState(false);
  return (
    <Button
      title={title}
      kind={isMarked ? 'primary' : 'outline'}
      icon={isMarked ? 'checkmark-circle' : 'ellipse-outline'}
      onPress={() => {
        setMarked(!isMarked);
        onPress();
      }}
    />
  );
}

const styles = StyleSheet.create({
  /** Reaches over the page's padding and gap. It fits a small phone, because dragging the map doesn't scroll the page. */
  map: { flex: 1, minHeight: 320, margin: -space(4), marginTop: -space(3) },
});
