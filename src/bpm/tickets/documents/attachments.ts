import type { StoredFile } from '@/core/files/attachments';
import * as s from '@/core/values/shape';

/** `image_extension` is a MIME type. */
const attachment = { row_id: s.number, image_url: s.text, image_extension: s.text, image_name: s.text };
export type Attachment = s.Of<typeof attachment>;

/** The files that one user has added; `document_name` is that user. */
export const galleryGroup = { document_name: s.text, attachments: s.list(attachment) };

export const ticketDocument = { ...galleryGroup, row_id: s.number, created_on_utc: s.text };
export type TicketDocument = s.Of<typeof ticketDocument>;

export type FileKind = 'pdf' | 'image';

/** What `perform` knows a file by: picked again after a lost response, it has another address. */
export const identityOf = ({ name, size, uri }: StoredFile, ...place: (string | number)[]) => [
  ...place,
  name,
  size ?? uri,
];

/** Undefined for files that the app doesn't show. */
export function kindOf({ image_extension: type }: Attachment): FileKind | undefined {
  if (type === 'application/pdf') return 'pdf';
  return type.includes('image') ? 'image' : undefined;
}

export const filesOf = ({ attachments }: TicketDocument, kind: FileKind) =>
  attachments.filter((file) => kindOf(file) === kind && file.image_url !== '');
