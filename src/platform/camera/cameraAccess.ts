import { Camera } from 'expo-camera';
import { Linking } from 'react-native';
import { ask } from '@/platform/prompts';

export type CameraAccess = 'granted' | 'refused' | 'missing';

/** Whether the camera may be used now, without asking. */
export async function cameraAccess(): Promise<CameraAccess> {
  return (await Camera.getCameraPermissionsAsync()).granted ? 'granted' : 'refused';
}

/** Requests the camera; after a first refusal it says why before the system asks again. */
export async function requestCamera(): Promise<CameraAccess> {
  const { granted, status, canAskAgain } = await Camera.getCameraPermissionsAsync();
  if (granted) return 'granted';
  if (status === 'denied' && canAskAgain) {
    const choice = await ask('Permission to use camera', 'We need your permission to use your camera', [
      { id: 'cancel', label: 'Cancel' },
      { id: 'ok', label: 'Ok' },
    ]);
    if (choice !== 'ok') return 'refused';
  }
  return (await Camera.requestCameraPermissionsAsync()).granted ? 'granted' : 'refused';
}

/** For a user who refused for good: only the system's settings help then. */
export async function allowCamera(): Promise<CameraAccess> {
  const { canAskAgain } = await Camera.getCameraPermissionsAsync();
  if (canAskAgain) return requestCamera();
  await Linking.openSettings();
  return 'refused';
}
