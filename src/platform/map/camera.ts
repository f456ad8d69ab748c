import type { Coordinate } from '../position';
import type { Padding } from './types';

export type Size = { width: number; height: number };

const latitudeDelta = 0.0922;

/** About ten kilometres around a point, in the proportions of the window. */
export const regionAround = (center: Coordinate, { width, height }: Size) => ({
  ...center,
  latitudeDelta,
  longitudeDelta: (latitudeDelta * width) / height,
});

/** Leaves at least a third of a small map free: Google's view throws when the padding covers it. */
export function paddingWithin({ top, right, bottom, left }: Padding, { width, height }: Size): Padding {
  const limit = (padding: number, length: number) => Math.min(padding, Math.floor(length / 3));
  return {
    top: limit(top, height),
    right: limit(right, width),
    bottom: limit(bottom, height),
    left: limit(left, width),
  };
}

/** The one place that all coordinates share. Fitting to it would zoom in as far as the map goes. */
export function onlyPlace([first, ...others]: Coordinate[]) {
  const isSame = others.every((one) => one.latitude === first?.latitude && one.longitude === first.longitude);
  return isSame ? first : undefined;
}
