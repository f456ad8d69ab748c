import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import NativeMap from 'react-native-maps';
import { settings } from '@/settings';
import type { Coordinate } from '../position';
import { MapView } from './MapView';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

const pune = { latitude: 18.5, longitude: 73.8 };
const delhi = { latitude: 28.6, longitude: 77.2 };
const padding = { top: 100, right: 40, bottom: 100, left: 40 };

const mapFitting = (coordinates: Coordinate[]) => (
  <MapView center={pune} markers={[]} lines={[]} fit={{ coordinates, padding }} fallback={<Text>No map</Text>} />
);

afterEach(() => jest.restoreAllMocks());

test('without a key the native view is never created', () => {
  jest.replaceProperty(settings.maps, 'androidKey', '');
  render(mapFitting([]));
  expect(screen.getByText('No map')).toBeTruthy();
  expect(screen.UNSAFE_queryByType(NativeMap)).toBeNull();
});

test('a fit waits until the map is ready and laid out, and sends nothing that the native side throws on', () => {
  const fit = jest.spyOn(NativeMap.prototype, 'fitToCoordinates');
  const centre = jest.spyOn(NativeMap.prototype, 'animateToRegion');
  render(mapFitting([pune, delhi]));
  const map = screen.UNSAFE_getByType(NativeMap);
  act(() => map.props.onMapReady());
  expect(fit).not.toHaveBeenCalled();

  fireEvent(map, 'layout', { nativeEvent: { layout: { width: 360, height: 180 } } });
  screen.rerender(mapFitting([]));
  screen.rerender(mapFitting([delhi, delhi]));
  expect(fit.mock.calls).toEqual([[[pune, delhi], { edgePadding: { top: 60, right: 40, bottom: 60, left: 40 } }]]);
  expect(centre.mock.calls).toEqual([[expect.objectContaining({ ...delhi, latitudeDelta: 0.0922 })]]);
});
