import { useState } from 'react';
import { perform } from '@/core/backend/write';
import type { StoredFile } from '@/core/files/attachments';
import { FilePreview } from '@/core/files/FilePreview';
import { BandButton } from '@/core/frame/BandButton';
import { Panel } from '@/core/modals/Panel';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { Text } from '@/core/widgets/Text';
import { type FileKind, galleryGroup, identityOf, kindOf } from './attachments';
import { AttachmentTile, FileGrid, UploadTile } from './FileGrid';
import { useDownloads, useFileGroups } from './useFiles';

/** The "Gallery" button and its panel: all files of a ticket, by the user who added them. */
export function Gallery({ ticketGuid }: { ticketGuid: string }) {
  const groups = useFileGroups('get_attachments_for_ticket_by_guid', ticketGuid, galleryGroup);
  const downloads = useDownloads();
  const [isOpen, setOpen] = useState(false);

  async function add(kind: FileKind, file: StoredFile) {
    const { url, type, name } = file;
    const body =
      kind === 'pdf'
        ? { image_name: name, image_url: url, image_extension: type, ticket_guid: ticketGuid }
        : { image_url: url, image_extension: type, image_name: name, ticket_guid: ticketGuid };
    const { outcome } = await perform('crm_ticket_image_insert', body, {
      identity: identityOf(file, ticketGuid),
      failed: 'Failed to upload!',
    });
    if (outcome !== 'refused') await groups.load();
  }

  return (
    <>
      <BandButton
        title="Gallery"
        icon="images-outline"
        busy={groups.isLoading}
        onPress={async () => setOpen((await groups.load()) !== undefined)}
      />
      <Panel visible={isOpen} title="Attachments" scroll onClose={() => setOpen(false)}>
        {groups.rows.length > 0 && (
          <Text role="heading" variant="title">
            User wise gallery
          </Text>
        )}
        {groups.rows.map(({ document_name: user, attachments }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: groups have no id, and users can share a name
          <Card key={index}>
            <Fact label="Uploaded By:" value={user} strong />
            <FileGrid>
              {attachments.filter(kindOf).map((file) => (
                <AttachmentTile key={file.row_id} file={file} downloads={downloads} />
              ))}
            </FileGrid>
          </Card>
        ))}
        <Card title="Upload">
          <FileGrid>
            <UploadTile kind="pdf" onStored={(file) => add('pdf', file)} />
            <UploadTile kind="image" onStored={(file) => add('image', file)} />
          </FileGrid>
        </Card>
        <FilePreview file={downloads.preview} onClose={downloads.closePreview} />
      </Panel>
    </>
  );
}
