import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { logError } from '@/core/log';
import type { LeafletMap } from './leafletMap';
import type { MapViewProps } from './types';

/** Lines and markers on a plain background: the browser build has no tile service. Leaflet downloads on first use. */
export function MapView({ center, markers, lines, fit, fallback, ref }: MapViewProps) {
  const frame = useRef<HTMLElement>(null);
  const [map, setMap] = useState<LeafletMap>();
  const [hasFailed, setFailed] = useState(false);
  const open = useEffectEvent((element: HTMLElement) => openMap(element, center));

  useEffect(() => {
    if (!frame.current) return;
    const opening = open(frame.current);
    opening.then(setMap, (error) => {
      logError(error, 'Map');
      setFailed(true);
    });
    return () => void opening.then((opened) => opened.remove()).catch(() => {});
  }, []);

  useEffect(() => map?.draw(lines, markers), [map, lines, markers]);
  useEffect(() => map?.fit(fit), [map, fit]);
  useImperativeHandle(ref, () => ({ markerFrames: async (onlyVisible) => map?.markerFrames(onlyVisible) }));

  return hasFailed ? fallback : <section ref={frame} aria-label="Map" style={{ flex: 1, position: 'relative' }} />;
}

async function openMap(element: HTMLElement, center: MapViewProps['center']) {
  const { LeafletMap } = await import('./leafletMap');
  return new LeafletMap(element, center);
}
