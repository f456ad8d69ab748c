import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSubmit } from '@/core/backend/useSubmit';
import { Panel } from '@/core/modals/Panel';
import { useModal } from '@/core/modals/useModal';
import { colors } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Message } from '@/core/widgets/Message';
import { useCameraAccess } from '@/platform/camera/barcodeCamera';
import { PhotoLens, type Shutter } from '@/platform/camera/photoCamera';
import type { PickedFile } from '@/platform/files/pickFile';

/**
 * Lets a form take photos without leaving the app, which Android may end while the phone's own camera is open. Render
 * `camera` somewhere in the form.
 */
export function usePhotoCamera() {
  const { subject, open, close } = useModal<(photo?: PickedFile) => void>();
  return {
    takePhoto: () => new Promise<PickedFile | undefined>(open),
    camera: subject && (
      <PhotoCamera
        onClose={(photo) => {
          close();
          subject(photo);
        }}
      />
    ),
  };
}

interface PhotoCameraProps {
  /** Called with the photo, or without one when the user goes back. */
  onClose: (photo?: PickedFile) => void;
}

/** A full-screen camera that takes one photo. Open while mounted. */
function PhotoCamera({ onClose }: PhotoCameraProps) {
  const { access, allow, fail } = useCameraAccess();
  const shutter = useRef<Shutter>(null);
  const [isReady, setReady] = useState(false);
  const { busy, submit } = useSubmit();

  const snap = () => submit(async () => onClose(await shutter.current?.snap()));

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
          <PhotoLens ref={shutter} onReady={() => setReady(true)} onFail={fail} />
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

const styles = StyleSheet.create({ preview: { flex: 1, backgroundColor: colors.dark } });
