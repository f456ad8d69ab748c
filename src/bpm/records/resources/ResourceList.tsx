import { useState } from 'react';
import { useSubmit } from '@/core/backend/useSubmit';
import { saveToDownloads } from '@/core/files/downloads';
import { FilePreview, type PreviewFile } from '@/core/files/FilePreview';
import { PlainListScreen } from '@/core/lists/PlainListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { RowActions } from '@/core/lists/RowActions';
import { usePagedList } from '@/core/lists/usePagedList';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { type DocumentRow, fileNameOf, loadDocuments, previewOf } from './resources';

/** The store's documents, to preview or download. */
export function ResourceList({ route }: ScreenProps<'BPMStoreResourceList'>) {
  const list = usePagedList(() => loadDocuments(route.params));
  const [preview, setPreview] = useState<PreviewFile>();

  return (
    <>
      <PlainListScreen
        title="Resources"
        list={list}
        renderRow={(row) => (
          <Document key={row.guid_id} row={row} onPreview={() => setPreview(previewOf(row.image_url))} />
        )}
      />
      <FilePreview file={preview} onClose={() => setPreview(undefined)} />
    </>
  );
}

function Document({ row, onPreview }: { row: DocumentRow; onPreview: () => void }) {
  const { guid_id, file_name, created_date, image_url, type } = row;
  const { busy, submit } = useSubmit();
  const download = () => submit(() => saveToDownloads(image_url, fileNameOf(image_url)));
  return (
    <RecordRow
      icon="document-text-outline"
      title={file_name}
      lines={[['Pending :', created_date]]}
      onPress={() => go('BPMTasksCalendar', { params: { flag: 'ProcessResource', type, guid_id } })}
      footer={
        <RowActions
          label={file_name}
          actions={[
            { title: 'Preview', icon: 'eye-outline', onPress: onPreview },
            { title: 'Download', icon: 'download-outline', busy, onPress: download },
          ]}
        />
      }
    />
  );
}
