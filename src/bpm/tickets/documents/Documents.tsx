import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import { usePullToRefresh } from '@/core/backend/usePullToRefresh';
import { perform } from '@/core/backend/write';
import type { StoredFile } from '@/core/files/attachments';
import { FilePreview } from '@/core/files/FilePreview';
import { BandButton } from '@/core/frame/BandButton';
import { noDataMessage } from '@/core/lists/listState';
import { RecordRow } from '@/core/lists/RecordRow';
import { Panel } from '@/core/modals/Panel';
import { colors, space } from '@/core/theme';
import { dateText } from '@/core/values/dates';
import { Card } from '@/core/widgets/Card';
import { IconButton } from '@/core/widgets/IconButton';
import { Message } from '@/core/widgets/Message';
import { toast } from '@/platform/feedback';
import { filesOf, identityOf, type TicketDocument, ticketDocument } from './attachments';
import { AttachmentTile, FileGrid, UploadTile } from './FileGrid';
import { useDownloads, useFileGroups } from './useFiles';

const sections = [
  { kind: 'pdf', title: 'Documents' },
  { kind: 'image', title: 'Images : ' },
] as const;

/** The "Documents" button and its panels: the documents that a ticket needs, and the files of each. */
export function Documents({ ticketGuid }: { ticketGuid: string }) {
  const documents = useFileGroups('get_documents_for_ticket_by_guid', ticketGuid, ticketDocument);
  const downloads = useDownloads();
  const [isOpen, setOpen] = useState(false);
  const [selectedId, setSelectedId] = useState<number>();
  const selected = documents.rows.find(({ row_id }) => row_id === selectedId);

  async function load() {
    const rows = await documents.load();
    if (rows?.length === 0) toast('No documents avail !!');
    return Boolean(rows?.length);
  }
  const refresh = usePullToRefresh({ isLoading: documents.isLoading, reload: load });

  async function attach({ row_id }: TicketDocument, file: StoredFile) {
    const { url, type, name } = file;
    const { outcome } = await perform(
      'insert_ticket_document_attachment',
      { ticket_guid: ticketGuid, document_row_id: row_id, image_url: url, image_extension: type, image_name: name },
      { identity: identityOf(file, ticketGuid, row_id), done: 'Upload Success!', failed: 'Upload Failed!' },
    );
    if (outcome !== 'refused') await load();
  }

  return (
    <>
      <BandButton
        title="Documents"
        icon="documents-outline"
        busy={documents.isLoading}
        onPress={async () => setOpen(await load())}
      />
      <Panel visible={isOpen} title="Documents" onClose={() => setOpen(false)}>
        <ScrollView contentContainerStyle={styles.list} refreshControl={<RefreshControl {...refresh} />}>
          {documents.rows.map((row) => (
            <DocumentRow key={row.row_id} document={row} onOpen={() => setSelectedId(row.row_id)} />
          ))}
          {documents.rows.length === 0 && <Message text={noDataMessage} />}
        </ScrollView>
        <Panel visible={selected !== undefined} title="Attachments" scroll onClose={() => setSelectedId(undefined)}>
          {selected &&
            sections.map(({ kind, title }) => (
              <Card key={kind} title={title}>
                <FileGrid>
                  {filesOf(selected, kind).map((file) => (
                    <AttachmentTile key={file.row_id} file={file} downloads={downloads} />
                  ))}
                  <UploadTile kind={kind} onStored={(file) => attach(selected, file)} />
                </FileGrid>
              </Card>
            ))}
          <FilePreview file={downloads.preview} onClose={downloads.closePreview} />
        </Panel>
      </Panel>
    </>
  );
}

function DocumentRow({ document, onOpen }: { document: TicketDocument; onOpen: () => void }) {
  const { document_name: name, created_on_utc } = document;
  return (
    <RecordRow
      icon="document-text-outline"
      title={name}
      lines={[['Date:', dateText(created_on_utc)]]}
      right={<IconButton icon="attach" label={`Attachments of ${name}`} color={colors.brand} onPress={onOpen} />}
    />
  );
}

const styles = StyleSheet.create({ list: { flexGrow: 1, paddingVertical: space(3) } });
