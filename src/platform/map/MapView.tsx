import { useIsFocused } from '@react-navigation/native';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import NativeMap, { Marker, Polyline } from 'react-native-maps';
import { settings } from '@/settings';
import { onlyPlace, paddingWithin, regionAround, type Size } from './camera';
import { landColor, lineWidth, mapStyle } from './mapStyle';
import type { MapViewProps } from './types';

/** A map that fills its parent. */
export function MapView(props: MapViewProps) {
  const isFocused = useIsFocused();
  // Google's view crashes the app when the manifest has no key.
  if (!settings.maps.androidKey) return props.fallback;
  // A covered screen's view is detached, and restores its old camera and markers over any that were set meanwhile.
  return <View style={styles.background}>{isFocused ? <GoogleMap {...props} /> : null}</View>;
}

function GoogleMap({ center, markers, lines, fit, showsUser = false, ref }: MapViewProps) {
  const map = useRef<NativeMap>(null);
  const [isReady, setReady] = useState(false);
  const [size, setSize] = useState<Size>();

  useImperativeHandle(ref, () => ({
    markerFrames: async (onlyVisible) => (isReady ? map.current?.getMarkersFrames(onlyVisible) : undefined),
  }));

  // The native side ignores a fit before it is ready, and throws on one without a size or without coordinates.
  useEffect(() => {
    if (!isReady || !size?.width || !size.height || !fit?.coordinates.length) return;
    const place = onlyPlace(fit.coordinates);
    if (place) map.current?.animateToRegion(regionAround(place, size));
    else map.current?.fitToCoordinates(fit.coordinates, { edgePadding: paddingWithin(fit.padding, size) });
  }, [fit, isReady, size]);

  return (
    <NativeMap
      ref={map}
      style={StyleSheet.absoluteFill}
      initialRegion={regionAround(center, useWindowDimensions())}
      customMapStyle={mapStyle}
      userInterfaceStyle="light"
      showsUserLocation={showsUser}
      followsUserLocation={showsUser}
      showsMyLocationButton={showsUser}
      onMapReady={() => setReady(true)}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {lines.map(({ name, coordinates, color }) => (
        <Polyline key={name} coordinates={coordinates} strokeColor={color} strokeWidth={lineWidth} />
      ))}
      {markers.map(({ id, isPerson, ...marker }) => (
        // An image, because Android clips a marker's child views.
        <Marker key={id} identifier={id} image={isPerson ? personImage : undefined} {...marker} />
      ))}
    </NativeMap>
  );
}

const personImage = require('../../../assets/map/person.png');

const styles = StyleSheet.create({ background: { flex: 1, backgroundColor: landColor } });
