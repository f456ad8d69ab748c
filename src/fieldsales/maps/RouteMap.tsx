import { mapColors } from '@/core/theme';
import { Message } from '@/core/widgets/Message';
import { MapView } from '@/platform/map/MapView';
import type { MapFit, MapLine, MapViewProps } from '@/platform/map/types';
import type { Coordinate } from '@/platform/position';
import { settings } from '@/settings';

/** Opens on the build's centre, and shows a notice where there is no map. */
export function RouteMap(map: Omit<MapViewProps, 'center' | 'fallback'>) {
  return (
    <MapView
      {...map}
      center={settings.maps.center}
      fallback={<Message icon="map-outline" text="The map is not available" />}
    />
  );
}

export const routeLine = (coordinates: Coordinate[], name = 'Route'): MapLine => ({
  name,
  coordinates,
  color: mapColors.route,
});

export const fitTo = (coordinates: Coordinate[], vertical = 100, horizontal = 40): MapFit => ({
  coordinates,
  padding: { top: vertical, right: horizontal, bottom: vertical, left: horizontal },
});
