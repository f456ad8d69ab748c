import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { attachPdf, attachPhoto, type StoredFile } from '@/core/files/attachments';
import { FileTile } from '@/core/files/FileTile';
import { useUpload } from '@/core/files/useUpload';
import { space } from '@/core/theme';
import { type Attachment, type FileKind, kindOf } from './attachments';
import type { Downloads } from './useFiles';

/** A card's tiles, four to a row. */
export function FileGrid({ children }: { children: ReactNode }) {
  return <View style={styles.grid}>{children}</View>;
}

/** A tap downloads the file and previews it. */
export function AttachmentTile({ file, downloads }: { file: Attachment; downloads: Downloads }) {
  const state = downloads.states.get(file);
  const look =
    kindOf(file) === 'pdf' ? { icon: 'document-text', caption: file.image_name } : { picture: file.image_url };
  return (
    <FileTile
      {...look}
      size={useTileSize()}
      label={`${state === 'done' ? 'Downloaded' : 'Download'} ${file.image_name}`}
      busy={state === 'running'}
      done={state === 'done'}
      onPress={() => state !== 'running' && downloads.download(file)}
    />
  );
}

const slots = {
  pdf: { pick: attachPdf, label: 'Add a document', text: 'Documents' },
  image: { pick: attachPhoto, label: 'Add an image', text: 'Images' },
};

/** Picks a file and uploads it; `onStored` then records it on the ticket. */
export function UploadTile({ kind, onStored }: { kind: FileKind; onStored: (file: StoredFile) => Promise<void> }) {
  const { pick, label, text } = slots[kind];
  const { isUploading, upload, camera } = useUpload();
  return (
    <>
      <FileTile
        size={useTileSize()}
        label={label}
        icon="add"
        text={text}
        busy={isUploading}
        onPress={() => upload(pick, onStored)}
      />
      {camera}
    </>
  );
}

const gap = space(2);

/** The page and the card are both padded. */
const useTileSize = () => Math.floor((useWindowDimensions().width - 4 * space(4) - 3 * gap) / 4);

const styles = StyleSheet.create({ grid: { flexDirection: 'row', flexWrap: 'wrap', gap } });
