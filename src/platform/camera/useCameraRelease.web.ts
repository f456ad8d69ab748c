import { useEffect } from 'react';
import type * as Native from './useCameraRelease';

let cameras = 0;

// expo-camera never stops a stream that arrives after its view has gone, so the camera's light would stay on.
// Only a secure page has `mediaDevices`.
const devices = navigator.mediaDevices;
if (devices) {
  const getUserMedia = devices.getUserMedia.bind(devices);
  devices.getUserMedia = async (constraints) => {
    const stream = await getUserMedia(constraints);
    if (cameras === 0) for (const track of stream.getVideoTracks()) track.stop();
    return stream;
  };
}

export const useCameraRelease: typeof Native.useCameraRelease = () => {
  useEffect(() => {
    cameras += 1;
    return () => {
      cameras -= 1;
    };
  }, []);
};
