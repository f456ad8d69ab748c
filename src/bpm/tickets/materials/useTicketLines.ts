import { get } from '@/core/backend/requests';
import { asPage, listUnder } from '@/core/backend/responses';
import { isSuccess, success } from '@/core/backend/result';
import { perform } from '@/core/backend/write';
import { EnumTypes } from '@/core/constants/enums';
import { type PagedRows, usePagedList } from '@/core/lists/usePagedList';
import { currentUser } from '@/core/session/session';
import { ask, toast } from '@/platform/feedback';
import type { MasterDraft } from './AddToMaster';
import type { MaterialDraft } from './materialDraft';
import {
  addBody,
  editBody,
  type LineEdit,
  notesWithComment,
  type TicketMaterialItem,
  ticketMaterialItem,
} from './ticketLines';

const changeLine = 'insert_or_update_or_remove_ticket_raw_material';

export type TicketLines = ReturnType<typeof useTicketLines>;

/** A ticket's material lines and the writes on them. Each write resolves with whether it was done. */
export function useTicketLines(ticketGuid: string) {
  const list: PagedRows<TicketMaterialItem> = usePagedList(() => loadLines(ticketGuid, list.rows));

  async function send(operation: string, body: object, done = 'Success!') {
    const { outcome } = await perform(operation, body, { done, failed: 'Failed!' });
    if (outcome === 'done') list.renew();
    return outcome === 'done';
  }

  return {
    list,
    setComment: ({ row_id }: TicketMaterialItem, commentsOnNewRaw: string) =>
      list.change((rows) => rows.map((row) => (row.row_id === row_id ? { ...row, commentsOnNewRaw } : row))),

    add: (draft: MaterialDraft) => send(changeLine, addBody(ticketGuid, draft, currentUser())),

    edit: (line: TicketMaterialItem, edit: LineEdit) => send(changeLine, editBody(ticketGuid, line, edit)),

    replace: ({ row_id }: TicketMaterialItem, { name, description, sku, category, unit, mrp }: MasterDraft) =>
      send(
        'insert_simple_sku',
        { name, description, sku, category_row_id: category.id, uom_row_id: unit.id, mrp, row_id },
        'Replaced Successfully!',
      ),

    async remove(line: TicketMaterialItem) {
      const question = "Do you want to remove/reject?\nDon't forget to give comments!";
      const notes = await confirmedNotes(line, question, 'Please give comments for removing/rejecting!');
      if (notes) await send(changeLine, { row_id: line.row_id, ticket_guid: ticketGuid, remove_item: true, notes });
    },

    async approve(line: TicketMaterialItem) {
      const notes = await confirmedNotes(line, '', 'Please give comments!');
      if (!notes) return;
      await send('approve_requested_raw_material', {
        row_id: line.row_id,
        ticket_guid: ticketGuid,
        status_id: EnumTypes.MAINTENANCE_RAW_STATUS.AddedToMasters,
        notes,
      });
    },
  };
}

/** A failed reload keeps the lines on screen, with the comments typed under them. */
async function loadLines(ticketGuid: string, shown: TicketMaterialItem[]) {
  const result = await get('get_requirements_for_ticket_by_guid', ticketGuid, listUnder('data', ticketMaterialItem));
  if (!isSuccess(result)) toast('Something went wrong !!');
  else if (result.Response.length === 0) toast('No raw material avail !!');
  return asPage(!isSuccess(result) && shown.length > 0 ? success(shown) : result);
}

const buttons = [
  { id: 'no', label: 'No' },
  { id: 'yes', label: 'YES' },
] as const;

/** Resolves with the notes to send, or undefined when the user declines or hasn't typed a comment. */
async function confirmedNotes(line: TicketMaterialItem, question: string, commentMissing: string) {
  if ((await ask('Are you sure?', question, buttons)) !== 'yes') return;
  if (line.commentsOnNewRaw) return notesWithComment(line, currentUser());
  toast(commentMissing);
}
