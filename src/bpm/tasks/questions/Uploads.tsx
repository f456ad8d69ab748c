import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { attachPdf, attachPhoto, type PickOptions } from '@/core/files/attachments';
import { FileTile } from '@/core/files/FileTile';
import { useUpload } from '@/core/files/useUpload';
import { ScreenModal } from '@/core/modals/ScreenModal';
import { colors, space } from '@/core/theme';
import type { InputProps } from './kinds';
import { addFile, clearing } from './state';

interface UploadsProps extends InputProps {
  kind: 'photo' | 'document';
}

/** The question's upload slots. Photos and documents share them, so a filled slot shows in both strips. */
export function Uploads({ kind, question, state, change }: UploadsProps) {
  const { isUploading, upload, camera } = useUpload();
  const isPhoto = kind === 'photo';

  const pickPhoto = (options: PickOptions) => attachPhoto({ ...options, libraryOnly: question.is_admin_only });
  const add = (place: number) => {
    change(clearing(kind));
    upload(isPhoto ? pickPhoto : attachPdf, (file) => change((before) => addFile(before, place, file)));
  };

  return (
    <>
      <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.strip}>
        {state.slots.map(({ uri, name }, place) => {
          const empty = isPhoto
            ? { icon: 'camera-outline', text: 'Upload Image' }
            : { icon: 'document-attach-outline', text: 'Upload Doc' };
          const taken = isPhoto ? { picture: uri } : { icon: 'document-text', caption: name };
          return (
            <FileTile
              // biome-ignore lint/suspicious/noArrayIndexKey: a slot is identified by its position
              key={place}
              label={`${uri ? 'Replace' : 'Add'} ${kind} ${place + 1}`}
              onPress={() => add(place)}
              {...(uri ? taken : empty)}
            />
          );
        })}
      </ScrollView>
      {camera}
      <ScreenModal transparent visible={isUploading} onRequestClose={() => {}}>
        <View
          style={[styles.waiting, isPhoto ? styles.belowProgress : styles.dim]}
          role="progressbar"
          aria-label="Uploading"
        >
          <ActivityIndicator size="large" color={colors.good} />
        </View>
      </ScreenModal>
    </>
  );
}

const styles = StyleSheet.create({
  strip: { gap: space(3) },
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  dim: { backgroundColor: colors.dim },
  /** Photo uploads show their own progress in the middle of the screen. */
  belowProgress: { paddingTop: space(48) },
});
