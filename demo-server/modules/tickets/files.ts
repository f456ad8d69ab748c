/*
 * Lists a ticket's files, by document or by user, and adds new ones. All of them are in the
 * ticket's one `files` array, where an optional `documentId` links a file to a document. A file
 * added to a document therefore appears in both lists, while one added without a document appears
 * only under its user.
 */
import { byId } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { ticketByGuid } from './data';
import { nextRowId } from './ticket';
import type { TicketFile } from './types';

export const fileOperations: Operations = {
  get_documents_for_ticket_by_guid(request) {
    const { documents, files } = ticketByGuid(request, request.parameter);
    return {
      data: documents.map(({ row_id, name, created }) => ({
        row_id,
        document_name: name,
        created_on_utc: created,
        attachments: files.filter(({ documentId }) => documentId === row_id).map(attachment),
      })),
    };
  },
  /** One group for each user; `document_name` is the user's name. */
  get_attachments_for_ticket_by_guid(request) {
    const { files } = ticketByGuid(request, request.parameter);
    // The set keeps the order in which users first added a file. Users are compared as objects, so
    // two with the same name still get separate groups.
    return {
      data: [...new Set(files.map(({ user }) => user))].map((user) => ({
        document_name: user.name,
        attachments: files.filter((file) => file.user === user).map(attachment),
      })),
    };
  },
  insert_ticket_document_attachment(request) {
    const { documents } = ticketByGuid(request, request.text('ticket_guid'));
    // Searches only this ticket's documents, so a file can't be linked to a document of another
    // ticket.
    const document = byId(documents, request.number('document_row_id')) ?? refuse('There is no such document');
    return addFile(request, document.row_id);
  },
  crm_ticket_image_insert: (request) => addFile(request),
};

function addFile(request: BackendRequest, documentId?: number) {
  const ticket = ticketByGuid(request, request.text('ticket_guid'));
  // The new file is put together in full before it is pushed. `nextRowId` therefore sees the list
  // without it, and a missing address leaves the list unchanged.
  ticket.files.push({
    row_id: nextRowId(ticket, ticket.files),
    image_url: request.text('image_url') || refuse('The file has no address'),
    image_extension: request.text('image_extension'),
    image_name: request.text('image_name'),
    user: request.user,
    documentId,
  });
  return {};
}

/**
 * Picks the fields to send, which keeps the user object and `documentId` out of the reply.
 */
const attachment = ({ row_id, image_url, image_extension, image_name }: TicketFile) => ({
  row_id,
  image_url,
  image_extension,
  image_name,
});
