import { readDate } from '@/core/values/dates';
import { questionKinds, readingTime } from './kinds';
import type { Answer, Question } from './question';
import { isPhoto, type Mark, type QuestionState } from './state';

const noTicket = { PredefinedTicketId: 0, crm_ticket_type_row_id: 0, ticket_group_guid: '' };

/** What is sent for a question. */
export function buildAnswer(question: Question, state: QuestionState): Answer {
  const { reading, ticket, raisesTicket } = state;
  const { PredefinedTicketId, crm_ticket_type_row_id, ticket_group_guid } = (raisesTicket && ticket) || noTicket;
  // The backend wants the fields in this order.
  return {
    QuestionId: question.question_id,
    questioniare_id: question.questioniare_id,
    ShortAnswer: state.text.trim(),
    Comment: state.comment.trim(),
    AnswersCollection: state.chosen.map(({ value }) => value),
    Attachments: state.files,
    StartTime: reading ? timeStamp(reading.from) : null,
    EndTime: reading ? timeStamp(reading.to) : null,
    Date: state.date,
    Duration: readingTime(state),
    PredefinedTicketId,
    crm_ticket_type_row_id,
    ticket_group_guid,
    Answers: question.attachments.map(({ id }) => ({ Id: id, Answer: state.pictureTexts[id] ?? '' })),
  };
}

const timeStamp = (time: number) => readDate(time).format('YYYY-MM-DD HH:mm:ss.SSS');

type Rule = (question: Question, state: QuestionState) => boolean;

const lacksFile =
  (isRequired: (question: Question) => boolean, fits: (type: string) => boolean): Rule =>
  (question, { needsFiles, files }) =>
    isRequired(question) && needsFiles && !files.some(({ AttachmentType }) => fits(AttachmentType));

const rules: Record<Mark, Rule> = {
  answer: (question, state) => Boolean(question.is_mandatory && missingText(question)) && !isAnswered(question, state),
  unsaved: (_, { hasDrawing }) => hasDrawing,
  photo: lacksFile((question) => question.is_req_image, isPhoto),
  document: lacksFile(
    (question) => question.is_req_document,
    (type) => type === 'application/pdf',
  ),
  date: ({ is_modify_submited_date }, { date }) => is_modify_submited_date && date === '',
};

const allMarks = Object.keys(rules) as Mark[];

/** The validation rules that the question fails. */
export const marksOf = (question: Question, state: QuestionState): Mark[] =>
  allMarks.filter((mark) => rules[mark](question, state));

const isAnswered: Rule = (question, state) =>
  questionKinds[question.question_type]?.isAnswered?.(state, question) ?? false;

/** Answered and valid: counts towards the progress bar. */
export const isDone: Rule = (question, state) => isAnswered(question, state) && marksOf(question, state).length === 0;

export const canBeAnswered = ({ question_type }: Question) => Boolean(questionKinds[question_type]?.isAnswered);

export const missingText = ({ question_type }: Question) => questionKinds[question_type]?.missing;
