import type { StoredFile } from '@/core/files/attachments';
import type { Answer, Option, OptionValue, Question } from './types';

/** What a question can be marked for. */
export type Mark = 'answer' | 'unsaved' | 'photo' | 'document' | 'date';

type Ticket = Pick<Answer, 'PredefinedTicketId' | 'crm_ticket_type_row_id' | 'ticket_group_guid'>;

/** An upload slot. Photos and documents share the slots. */
type Slot = { uri: string; name: string };

/** All that a user did at one question. */
export type QuestionState = {
  /** What was typed, the date-time that was chosen, or the signature's address. */
  text: string;
  /** The date-time as ISO text. */
  pickedAt?: string;
  chosen: readonly OptionValue[];
  /** Texts written for the question's pictures, by the picture's id. */
  pictureTexts: Readonly<Record<number, string>>;
  /** When the document read last was opened and closed. */
  reading?: { from: number; to: number };
  /** A signature was drawn and not saved. */
  hasDrawing: boolean;
  comment: string;
  hasComment: boolean;
  hasSlots: boolean;
  needsFiles: boolean;
  slots: readonly Slot[];
  files: Answer['Attachments'];
  /** The ticket that the chosen option proposes. */
  ticket?: Ticket;
  raisesTicket: boolean;
  date: string;
  marks: readonly Mark[];
};

type Patch = Partial<QuestionState>;
/** Changes a question's state. What follows an upload is given as a function, since the state moves on meanwhile. */
export type Change = (patch: Patch | ((state: QuestionState) => Patch)) => void;

const uploads = 11;

const isUpload = ({ question_type }: Question) => question_type === uploads;

export function startState(question: Question): QuestionState {
  const { no_of_attachments = 0, is_mandatory, data = [] } = question;
  const canNeedFile = isUpload(question) ? is_mandatory : data.some((option) => option.is_attachments_mandatory);
  return {
    text: '',
    chosen: [],
    pictureTexts: {},
    hasDrawing: false,
    comment: '',
    hasComment: false,
    hasSlots: isUpload(question),
    needsFiles: isUpload(question) && is_mandatory === true,
    // A question that asks for a file without a place for it could never be answered.
    slots: Array(Math.max(no_of_attachments, canNeedFile ? 1 : 0)).fill({ uri: '', name: '' }),
    files: [],
    raisesTicket: false,
    date: '',
    marks: [],
  };
}

/** What an option is recorded as. */
export const recordedValue = ({ value, label }: Option): OptionValue => value || label;

/** Choosing the one option of a single choice, with all that the option asks for. */
export function choose(state: QuestionState, option: Option): Patch {
  const { action_type, predefined_ticket_id = 0, is_attachments_required, is_attachments_mandatory } = option;
  const hasTicket = predefined_ticket_id > 0;
  const raisesTicket = action_type === 1 && hasTicket;
  const asksForComment = action_type === 1 || (action_type === 2 && !hasTicket);
  return {
    chosen: [recordedValue(option)],
    hasComment: asksForComment || (action_type !== 0 && state.hasComment),
    hasSlots: Boolean(is_attachments_required || is_attachments_mandatory),
    needsFiles: Boolean(is_attachments_mandatory),
    ticket: raisesTicket
      ? {
          PredefinedTicketId: predefined_ticket_id,
          crm_ticket_type_row_id: option.crm_ticket_type_row_id ?? 0,
          ticket_group_guid: option.ticket_group_guid ?? '',
        }
      : undefined,
    raisesTicket,
    marks: without(state.marks, 'answer', 'photo', 'document'),
  };
}

/** Ticking an option of a multiple choice, or taking the tick away. */
export function tick({ chosen, marks }: QuestionState, value: OptionValue): Patch {
  return {
    chosen: chosen.includes(value) ? chosen.filter((other) => other !== value) : [...chosen, value],
    marks: without(marks, 'answer'),
  };
}

/** A file that was stored, shown at the place that was tapped. What lay there before stays part of the answer. */
export function addFile(
  { files, slots, marks }: QuestionState,
  place: number,
  { url, uri, name, type }: StoredFile,
): Patch {
  return {
    files: [...files, { AttachmentURL: url, AttachmentType: type }],
    slots: slots.map((slot, index) => (index === place ? { uri, name } : slot)),
    marks: without(marks, isPhoto(type) ? 'photo' : 'document'),
  };
}

export const isPhoto = (type: string) => type.startsWith('image/');

const without = (marks: readonly Mark[], ...cleared: Mark[]) => marks.filter((mark) => !cleared.includes(mark));

/** A change that also puts right what the question was marked for. */
export const clearing =
  (mark: Mark, patch: Patch = {}) =>
  (state: QuestionState): Patch => ({ ...patch, marks: without(state.marks, mark) });
