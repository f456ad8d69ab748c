import type { ReactNode, Ref } from 'react';
import type { Coordinate } from '../position';

export type MapMarker = {
  id: string;
  coordinate: Coordinate;
  title?: string;
  description?: string;
  /** A figure instead of a pin. */
  isPerson?: boolean;
};

export type MapLine = { name: string; coordinates: Coordinate[]; color: string };

export type Padding = { top: number; right: number; bottom: number; left: number };

export type MapFit = { coordinates: Coordinate[]; padding: Padding };

export type MapHandle = {
  /** For the log only: Android reports the markers' common bounds, the browser each marker's rectangle. */
  markerFrames(onlyVisible: boolean): Promise<unknown>;
};

export interface MapViewProps {
  /** Where the map opens. */
  center: Coordinate;
  /**
   * Pass every line from the start, empty if need be, and add markers only at the end: on Android a child that is
   * inserted overwrites the one at its index.
   */
  lines: MapLine[];
  markers: MapMarker[];
  /** The view moves whenever this is a new object, so keep it in state. Without coordinates it stays. */
  fit?: MapFit;
  /** Android only, and only once the location permission is granted. */
  showsUser?: boolean;
  /** Rendered instead of a map that can't be shown. */
  fallback: ReactNode;
  ref?: Ref<MapHandle>;
}
