import * as s from '@/core/values/shape';

/** A number or a text. It goes back to the backend, so its type is kept. */
export const optionValue = (value: unknown) => (typeof value === 'number' ? value : s.text(value));

export const optionShape = s.record({
  label: s.text,
  value: optionValue,
  selected: s.boolean,
  /** 0 clears what another option required, 1 may propose a ticket, 2 shows the comment box. */
  action_type: s.optional(s.number),
  predefined_ticket_id: s.number,
  crm_ticket_type_row_id: s.number,
  ticket_group_guid: s.text,
  is_attachments_required: s.boolean,
  is_attachments_mandatory: s.boolean,
});

export const questionShape = s.record({
  question_id: s.number,
  /** Sent back unchanged. */
  questioniare_id: s.unknown,
  question: s.text,
  /** A key of `questionKinds`. */
  question_type: s.number,
  /** 1: the labels are picture URLs, and a tap on one of the question's own pictures chooses it. */
  answer_options_data_type: s.number,
  data: s.list(optionShape),
  output_type: s.text,
  attachments: s.list({ id: s.number, attachment_url: s.text }),
  /** Caption of the documents to read. */
  file_name: s.text,
  no_of_attachments: s.number,
  is_mandatory: s.boolean,
  is_req_image: s.boolean,
  is_req_document: s.boolean,
  is_modify_submited_date: s.boolean,
  /** Photos come from the gallery only. */
  is_admin_only: s.boolean,
});

export const sectionShape = s.record({
  /** Unique within the questionnaire. */
  tag_name: s.text,
  questioner_attachment: s.text,
  /** The attachment's type or file extension. */
  questioner_attachment_type: s.text,
  data: s.list(questionShape),
});

export type Option = s.Of<typeof optionShape>;
export type Question = s.Of<typeof questionShape>;
export type Section = s.Of<typeof sectionShape>;

/** What is sent for each question. */
export type Answer = {
  QuestionId: number;
  questioniare_id: Question['questioniare_id'];
  ShortAnswer: string;
  Comment: string;
  AnswersCollection: readonly Option['value'][];
  Attachments: readonly { AttachmentURL: string; AttachmentType: string }[];
  StartTime: string | null;
  EndTime: string | null;
  Date: string;
  Duration: number;
  PredefinedTicketId: number;
  crm_ticket_type_row_id: number;
  ticket_group_guid: string;
  Answers: { Id: number; Answer: string }[];
};

export const showsPictures = ({ answer_options_data_type }: Question) => answer_options_data_type === 1;
