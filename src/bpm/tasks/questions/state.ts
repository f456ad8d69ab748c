import type { StoredFile } from '@/core/files/attachments';
import * as s from '@/core/values/shape';
import { type Option, optionValue, type Question } from './question';

/** The validation rules that a question can fail. */
export type Mark = 'answer' | 'unsaved' | 'photo' | 'document' | 'date';

/** The user's input for one question. It is read from the device's store after Android has ended the app. */
export const questionState = s.record({
  /** What was typed, the date-time that was chosen, or the signature's URL. */
  text: s.text,
  /** The date-time as ISO text. */
  pickedAt: s.optional(s.text),
  /** Options. Values may repeat within a question, so the label tells them apart. */
  chosen: s.list({ label: s.text, value: optionValue }),
  /** Texts written for the question's pictures, by the picture's id. */
  pictureTexts: s.dictionary(s.text),
  /** When the document read last was opened and closed. */
  reading: s.optional({ from: s.number, to: s.number }),
  /** A signature was drawn and not saved. It is lost with its pad. */
  hasDrawing: (): boolean => false,
  comment: s.text,
  hasComment: s.boolean,
  hasSlots: s.boolean,
  needsFiles: s.boolean,
  /** Photos and documents share the upload slots. */
  slots: s.list({ uri: s.text, name: s.text }),
  files: s.list({ AttachmentURL: s.text, AttachmentType: s.text }),
  /** The ticket that the chosen option proposes. */
  ticket: s.optional({ PredefinedTicketId: s.number, crm_ticket_type_row_id: s.number, ticket_group_guid: s.text }),
  raisesTicket: s.boolean,
  date: s.text,
  marks: (): Mark[] => [],
});

export type QuestionState = s.Of<typeof questionState>;

type Patch = Partial<QuestionState>;
/** Updates a question's state. Pass a function after an upload, since the state may have changed meanwhile. */
export type Change = (patch: Patch | ((state: QuestionState) => Patch)) => void;

const uploads = 11;

const isUpload = ({ question_type }: Question) => question_type === uploads;

export function startState(question: Question): QuestionState {
  const { no_of_attachments, is_mandatory, data } = question;
  const canNeedFile = isUpload(question) ? is_mandatory : data.some((option) => option.is_attachments_mandatory);
  return {
    ...questionState(null),
    hasSlots: isUpload(question),
    needsFiles: isUpload(question) && is_mandatory,
    // A question that requires a file but has no slot could never be answered.
    slots: Array(Math.max(no_of_attachments, canNeedFile ? 1 : 0)).fill({ uri: '', name: '' }),
  };
}

/** Selects the option of a single choice and applies its effects. */
export function choose(state: QuestionState, option: Option): Patch {
  const { action_type, predefined_ticket_id, is_attachments_required, is_attachments_mandatory } = option;
  const hasTicket = predefined_ticket_id > 0;
  const raisesTicket = action_type === 1 && hasTicket;
  const opensComment = action_type === 1 || (action_type === 2 && !hasTicket);
  return {
    chosen: [{ label: option.label, value: option.value || option.label }],
    hasComment: opensComment || (action_type !== 0 && state.hasComment),
    hasSlots: is_attachments_required || is_attachments_mandatory,
    needsFiles: is_attachments_mandatory,
    ticket: raisesTicket
      ? {
          PredefinedTicketId: predefined_ticket_id,
          crm_ticket_type_row_id: option.crm_ticket_type_row_id,
          ticket_group_guid: option.ticket_group_guid,
        }
      : undefined,
    raisesTicket,
    marks: without(state.marks, 'answer', 'photo', 'document'),
  };
}

/** Ticks or unticks an option of a multiple choice. */
export function tick(state: QuestionState, option: Option): Patch {
  const { label, value } = option;
  return {
    chosen: isChosen(state, option)
      ? state.chosen.filter((other) => other.label !== label)
      : [...state.chosen, { label, value: value === '' ? label : value }],
    marks: without(state.marks, 'answer'),
  };
}

export const isChosen = ({ chosen }: QuestionState, option: Option) =>
  chosen.some(({ label }) => label === option.label);

/** Shows an uploaded file in the tapped slot. The file that was there stays part of the answer. */
export function addFile(
  { files, slots, marks }: QuestionState,
  position: number,
  { url, uri, name, type }: StoredFile,
): Patch {
  return {
    files: [...files, { AttachmentURL: url, AttachmentType: type }],
    slots: slots.map((slot, index) => (index === position ? { uri, name } : slot)),
    marks: without(marks, isPhoto(type) ? 'photo' : 'document'),
  };
}

export const isPhoto = (type: string) => type.startsWith('image/');

const without = (marks: readonly Mark[], ...cleared: Mark[]) => marks.filter((mark) => !cleared.includes(mark));

/** A change that also clears a validation mark. */
export const clearing =
  (mark: Mark, patch: Patch = {}) =>
  (state: QuestionState): Patch => ({ ...patch, marks: without(state.marks, mark) });
