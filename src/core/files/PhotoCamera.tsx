import { NavigationRouteContext } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmit } from '@/core/backend/useSubmit';
import { holdTaps } from '@/core/focus/tapHold';
import { Panel } from '@/core/modals/Panel';
import { useModal } from '@/core/modals/useModal';
import { colors } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Message } from '@/core/widgets/Message';
import { Picture } from '@/core/widgets/Picture';
import { useCameraAccess } from '@/platform/camera/barcodeCamera';
import { PhotoLens, type PhotoSettings, type Shutter } from '@/platform/camera/photoCamera';
import type { PickedFile } from '@/platform/files/pickFile';

interface PhotoOptions extends PhotoSettings {
  /** Takes the first photo, without a look at it. */
  oneTap?: boolean;
}

/** Resolves with the photo, or without one when the user goes back. */
export type TakePhoto = (options?: PhotoOptions) => Promise<PickedFile | undefined>;

/**
 * Lets a form take photos without leaving the app, which Android may end while the phone's own camera is open. Render
 * `camera` somewhere in the form.
 */
export function usePhotoCamera() {
  const { subject, open, close } = useModal<PhotoCameraProps>();
  const takePhoto: TakePhoto = (options) => new Promise((onClose) => open({ ...options, onClose }));
  return {
    takePhoto,
    camera: subject && (
      // Outside the form's route, the camera's buttons don't wait for the form's uploads.
      <NavigationRouteContext value={undefined}>
        <PhotoCamera
          {...subject}
          onClose={(photo) => {
            close();
            subject.onClose(photo);
          }}
        />
      </NavigationRouteContext>
    ),
  };
}

interface PhotoCameraProps extends PhotoOptions {
  onClose: (photo?: PickedFile) => void;
}

/** A full-screen camera that takes one photo. Open while mounted. */
function PhotoCamera({ oneTap = false, onClose, ...settings }: PhotoCameraProps) {
  const { access, allow, fail } = useCameraAccess();
  const shutter = useRef<Shutter>(null);
  const [isReady, setReady] = useState(false);
  const [photo, setPhoto] = useState<PickedFile>();
  const { busy, submit } = useSubmit();

  const snap = () =>
    submit(async () => {
      const taken = await shutter.current?.snap();
      if (oneTap) return onClose(taken);
      holdTaps();
      setPhoto(taken);
      setReady(false);
    });

  if (photo) {
    const retake = () => setPhoto(undefined);
    return (
      <Panel
        visible
        title="Camera"
        onClose={retake}
        footer={
          <>
            <Button kind="outline" title="Retake" onPress={retake} />
            <Button title="Use photo" onPress={() => onClose(photo)} />
          </>
        }
      >
        <Picture uri={photo.uri} style={styles.photo} fit="contain" label="Photo" />
      </Panel>
    );
  }
  return (
    <Panel
      visible
      title="Camera"
      onClose={() => onClose()}
      footer={
        <Button icon="camera" title=" SNAP " busy={busy} disabled={access !== 'granted' || !isReady} onPress={snap} />
      }
    >
      {access === 'granted' && (
        <View style={styles.preview}>
          <PhotoLens ref={shutter} {...settings} onReady={() => setReady(true)} onFail={fail} />
        </View>
      )}
      {access === 'refused' && (
        <Message
          icon="camera-outline"
          text="We need your permission to use your camera"
          action={{ label: 'Allow the camera', onPress: allow }}
        />
      )}
      {access === 'missing' && <Message icon="camera-outline" text="There is no camera to take a photo with." />}
    </Panel>
  );
}

const styles = StyleSheet.create({
  preview: { flex: 1, backgroundColor: colors.dark },
  photo: { flex: 1, width: '100%', height: 'auto', borderRadius: 0, backgroundColor: colors.dark },
});
