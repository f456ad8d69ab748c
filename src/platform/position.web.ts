import type * as Native from './position';

export const readPosition: typeof Native.readPosition = ({ highAccuracy, timeout, maximumAge }) =>
  new Promise((found, fail) => {
    navigator.geolocation.getCurrentPosition(found, fail, { enableHighAccuracy: highAccuracy, timeout, maximumAge });
  });
