import Ionicons from '@expo/vector-icons/Ionicons';
import * as L from 'leaflet';
import { colors } from '@/core/theme';
import type { Coordinate } from '../position';
import { onlyPlace, paddingWithin } from './camera';
import { labelColor, landColor, lineWidth } from './mapStyle';
import type { MapFit, MapLine, MapMarker } from './types';

/** Shows about as much as Android's opening region. */
const townZoom = 13;
const markerSize = 35;

// Only what vector layers and markers need. An imported stylesheet would be linked in the page and load at start-up.
const styleSheet = `
  .leaflet-container { overflow: hidden; z-index: 0; touch-action: none; cursor: grab; background: ${landColor}; }
  .leaflet-pane, .leaflet-pane > svg, .leaflet-marker-icon { position: absolute; left: 0; top: 0; }
  .map-marker { font: ${markerSize}px/1 ${Ionicons.getFontFamily()}; color: ${colors.danger}; user-select: none; }
  .map-marker.person { color: #238C23; }
  .map-marker span {
    position: absolute; bottom: 100%; left: 50%; transform: translateX(-50%); max-width: 76px; padding: 2px 4px;
    overflow: hidden; text-overflow: ellipsis; white-space: nowrap; border-radius: 4px;
    font: 500 12px Roboto, sans-serif; color: ${labelColor}; background: ${colors.card};
  }`;

document.head.append(Object.assign(document.createElement('style'), { textContent: styleSheet }));

const toLatLng = ({ latitude, longitude }: Coordinate) => L.latLng(latitude, longitude);

export class LeafletMap {
  private readonly map: L.Map;
  private readonly layers = L.layerGroup();
  private readonly resizes = new ResizeObserver(() => this.fit(this.lastFit));
  private markers: [id: string, marker: L.Marker][] = [];
  private lastFit?: MapFit;

  constructor(element: HTMLElement, center: Coordinate) {
    this.map = L.map(element, {
      center: toLatLng(center),
      zoom: townZoom,
      minZoom: 2,
      maxZoom: 18,
      zoomSnap: 0,
      zoomAnimation: false,
      zoomControl: false,
      attributionControl: false,
      // The observer also sees layout changes that leave the window as it is.
      trackResize: false,
    });
    this.layers.addTo(this.map);
    this.resizes.observe(element);
  }

  draw(lines: MapLine[], markers: MapMarker[]) {
    this.layers.clearLayers();
    for (const { name, coordinates, color } of lines) {
      if (coordinates.length < 2) continue;
      const line = L.polyline(coordinates.map(toLatLng), { color, weight: lineWidth, interactive: false });
      describe(line.addTo(this.layers).getElement(), name);
    }
    this.markers = markers.map((marker) => {
      const { id, coordinate, title, description } = marker;
      const pin = L.marker(toLatLng(coordinate), { icon: iconOf(marker), title: description, keyboard: false });
      describe(pin.addTo(this.layers).getElement(), title || description || 'Marker');
      return [id, pin];
    });
  }

  fit(fit: MapFit | undefined) {
    this.lastFit = fit;
    const { clientWidth: width, clientHeight: height } = this.map.getContainer();
    // A covered screen has no size. The observer calls again when it is back.
    if (!width || !height) return;
    this.map.invalidateSize();
    if (!fit?.coordinates.length) return;
    const { top, right, bottom, left } = paddingWithin(fit.padding, { width, height });
    this.map.flyToBounds(L.latLngBounds(fit.coordinates.map(toLatLng)), {
      paddingTopLeft: [left, top],
      paddingBottomRight: [right, bottom],
      maxZoom: onlyPlace(fit.coordinates) ? townZoom : undefined,
      duration: 0.5,
    });
  }

  markerFrames(onlyVisible: boolean) {
    const view = this.map.getBounds();
    return Object.fromEntries(
      this.markers
        .filter(([, marker]) => !onlyVisible || view.contains(marker.getLatLng()))
        .map(([id, marker]) => [id, marker.getElement()?.getBoundingClientRect()]),
    );
  }

  remove() {
    this.resizes.disconnect();
    this.map.remove();
  }
}

/** Built from nodes: Leaflet would take a title given as a string for HTML. */
function iconOf({ title, isPerson }: MapMarker) {
  const html = document.createElement('div');
  html.append(String.fromCodePoint(Number(Ionicons.glyphMap[isPerson ? 'man' : 'location'])));
  if (title) html.append(Object.assign(document.createElement('span'), { textContent: title }));
  return L.divIcon({
    html,
    className: isPerson ? 'map-marker person' : 'map-marker',
    iconSize: [markerSize, markerSize],
    iconAnchor: [markerSize / 2, markerSize],
  });
}

function describe(element: Element | undefined, label: string) {
  element?.setAttribute('role', 'img');
  element?.setAttribute('aria-label', label);
}
