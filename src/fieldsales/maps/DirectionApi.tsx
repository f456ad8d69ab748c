import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { Screen } from '@/core/frame/Screen';
import { log, logError } from '@/core/log';
import { space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import type { MapFit, MapHandle } from '@/platform/map/types';
import { settings } from '@/settings';
import { loadRoute } from './mapsService';
import { fitTo, RouteMap, routeLine } from './RouteMap';

const loadFixedRoute = () => {
  const { origin, key } = settings.maps.directions;
  return loadRoute({ origin, destination: 'Solapur, Maharashtra' }, key);
};

/** The route has just two markers, so every button fits both. */
const fitButtons = [
  { title: 'Fit Bottom Two Markers with Padding', padding: 100 },
  { title: 'Fit Bottom Two Markers', padding: 40 },
  { title: 'Fit All Markers', padding: 40 },
];

/** The driving route between two fixed places. */
export function DirectionApi() {
  const map = useRef<MapHandle>(null);
  const [fit, setFit] = useState<MapFit>();
  const { data: route = [], message, reload } = useRequest(loadFixedRoute);
  const ends = [...route.slice(0, 1), ...route.slice(-1)];

  return (
    <Screen title="Directions">
      <RouteMap
        ref={map}
        markers={ends.map((coordinate, index) => ({ id: `id${index}`, coordinate }))}
        lines={[routeLine(route)]}
        fit={fit}
      />
      <View style={styles.buttons}>
        <RetryBanner message={message} onRetry={reload} />
        {fitButtons.map(({ title, padding }) => (
          <Button key={title} kind="outline" title={title} onPress={() => setFit(fitTo(ends, padding, padding))} />
        ))}
        <Button kind="text" title="Log markers frames" onPress={() => logFrames(map.current)} />
      </View>
    </Screen>
  );
}

async function logFrames(map: MapHandle | null) {
  try {
    log('Visible markers frames:', await map?.markerFrames(true));
    log('All markers frames:', await map?.markerFrames(false));
  } catch (error) {
    logError(error, 'Marker frames');
  }
}

const styles = StyleSheet.create({ buttons: { gap: space(2), padding: space(4), paddingBottom: space(2) } });
