/** A questionnaire on the wire, where a field may be missing; the app's shapes fill those in. */
export type Section = {
  tag_name: string;
  questioner_attachment?: string;
  /** The attachment's type or file extension. */
  questioner_attachment_type?: string;
  data: Question[];
};

export type Question = {
  question_id: number;
  questioniare_id: number;
  question: string;
  question_type: number;
  /** 1: the labels are addresses of pictures, and a tap on one of the question's own pictures chooses it. */
  answer_options_data_type?: number;
  data?: Option[];
  output_type?: string;
  attachments?: { id: number; attachment_url?: string }[];
  /** Caption of the documents to read. */
  file_name?: string;
  no_of_attachments?: number;
  is_mandatory?: boolean;
  is_req_image?: boolean;
  is_req_document?: boolean;
  is_modify_submited_date?: boolean;
  /** Photos come from the gallery only. */
  is_admin_only?: boolean;
};

export type Option = {
  label: string;
  value?: OptionValue;
  selected?: boolean;
  /** 0 clears what another option required, 1 may propose a ticket, 2 shows the comment box. */
  action_type?: number;
  predefined_ticket_id?: number;
  crm_ticket_type_row_id?: number;
  ticket_group_guid?: string;
  is_attachments_required?: boolean;
  is_attachments_mandatory?: boolean;
};

export type OptionValue = number | string;

/** What is sent for each question. */
export type Answer = {
  QuestionId: number;
  questioniare_id: number;
  ShortAnswer: string;
  Comment: string;
  AnswersCollection: readonly OptionValue[];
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
