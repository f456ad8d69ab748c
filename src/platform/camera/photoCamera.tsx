import { CameraView } from 'expo-camera';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { logError } from '@/core/log';
import type { PickedFile } from '@/platform/files/pickFile';
import { useCameraRelease } from './useCameraRelease';

/** `snap` rejects until the camera is ready. */
export type Shutter = { snap(): Promise<PickedFile> };

interface PhotoLensProps {
  ref: Ref<Shutter>;
  onReady: () => void;
  onFail: () => void;
}

/** The back camera's preview, filling its parent. Its photos are small enough for a slow connection. */
export function PhotoLens({ ref, onReady, onFail }: PhotoLensProps) {
  useCameraRelease();
  const camera = useRef<CameraView>(null);
  useImperativeHandle(ref, () => ({
    async snap() {
      // The browser's default is PNG.
      const photo = await camera.current?.takePictureAsync({ quality: 0.5, imageType: 'jpg' });
      if (!photo) throw new Error('The camera returned no photo');
      return { uri: photo.uri, name: 'photo.jpg', type: 'image/jpeg' };
    },
  }));

  return (
    <CameraView
      ref={camera}
      style={StyleSheet.absoluteFill}
      facing="back"
      flash="off"
      pictureSize="1440x1080"
      onCameraReady={onReady}
      onMountError={({ message }) => {
        logError(message, 'Camera');
        onFail();
      }}
    />
  );
}
