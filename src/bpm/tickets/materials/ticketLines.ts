import { EnumTypes } from '@/core/constants/enums';
import type { UserData } from '@/core/session/user';
import { readNumber } from '@/core/values/numbers';
import * as s from '@/core/values/shape';
import { firstNotes, type LineEdit, type MaterialDraft, pleaseSelect } from './materialDraft';

const { Approved, WaitingForApproval } = EnumTypes.MAINTENANCE_RAW_STATUS;

/** `notes` describes a requested material. The comments go back to the backend with each new one. */
const notesRecord = s.record({ notes: s.text, comments: s.list(s.roundTrip({ comment: s.text })) });

/** The notes arrive as JSON text. */
function parseNotes(value: unknown) {
  try {
    return notesRecord(JSON.parse(s.text(value)));
  } catch {
    return notesRecord({});
  }
}

export const ticketMaterialItem = s.record({
  row_id: s.number,
  the_sku: s.text,
  the_sku_name: s.text,
  uom: s.text,
  uom_id: s.number,
  available_quantity: s.number,
  required_quantity: s.number,
  issued_quantity: s.number,
  received_quantity: s.number,
  consumed_quantity: s.number,
  extra_quantity: s.number,
  returned_quantity: s.number,
  status_id: s.number,
  created_on_utc: s.text,
  notes: parseNotes,
});

export type TicketMaterialItem = s.Of<typeof ticketMaterialItem>;

type Author = Pick<UserData, 'UserId' | 'UserName'>;

/** A request has no SKU, also once it is decided; its notes say what is wanted. */
export const materialName = (line: TicketMaterialItem) => line.the_sku_name || line.notes.notes;

export const isRequested = (line: TicketMaterialItem) => line.status_id === WaitingForApproval;

/** The notes to send with a decision. The line isn't changed, so a retry doesn't repeat the comment. */
export const notesWithComment = ({ notes }: TicketMaterialItem, comment: string, user: Author) =>
  JSON.stringify({
    notes: notes.notes,
    comments: [...notes.comments, { id: user.UserId, name: user.UserName, comment }],
  });

export const addBody = (ticketGuid: string, draft: MaterialDraft, user: Author) => ({
  required_quantity: draft.required,
  available_quantity: draft.available,
  ticket_guid: ticketGuid,
  uom_row_id: draft.unit.id,
  description: draft.sku.name,
  category: draft.sku.email,
  sku_row_id: draft.sku.row_id,
  notes: firstNotes(user, draft.details.trim()),
  status_id: draft.kind === 'new' ? WaitingForApproval : Approved,
});

export const editOf = (line: TicketMaterialItem): LineEdit => ({
  available: String(line.available_quantity),
  required: String(line.required_quantity),
  issued: String(line.issued_quantity),
  received: String(line.received_quantity),
  consumed: String(line.consumed_quantity),
  unit: { id: line.uom_id, name: line.uom || pleaseSelect.name },
});

/** It has the whole line, so `line` must be as colleagues have left it. */
export function editBody(ticketGuid: string, line: TicketMaterialItem, changes: Partial<LineEdit>) {
  const { required, available, consumed, issued, received, unit } = { ...editOf(line), ...changes };
  return {
    row_id: line.row_id,
    required_quantity: required,
    available_quantity: available,
    returned_quantity: String(line.returned_quantity),
    extra_quantity: String(line.extra_quantity),
    consumed_quantity: consumed,
    ticket_guid: ticketGuid,
    remove_item: false,
    issued_quantity: issued,
    received_quantity: received,
    uom_row_id: unit.id,
  };
}

/** No more can be received than was issued. Text that doesn't start with a number is rejected too. */
export const isReceivable = (text: string, { issued = '' }: Partial<LineEdit>) =>
  readNumber(issued) >= readNumber(text);
