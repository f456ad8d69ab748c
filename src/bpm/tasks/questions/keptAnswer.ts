import { choose, type QuestionState, recordedValue, startState } from './state';
import type { Question } from './types';

/** What the user did at a question, without what follows from the question itself. */
type Given = Omit<QuestionState, 'hasDrawing' | 'hasSlots' | 'needsFiles' | 'ticket' | 'marks'>;

/** An answer as a draft holds it. It fits a question only while that asks for the same. */
export type KeptAnswer = { id: number; asked: string; given: Given };

const askedBy = ({ question_type, output_type = '' }: Question) => `${question_type} ${output_type}`;

/** Undefined where nothing was answered. */
export function keptAnswer(question: Question, state: QuestionState): KeptAnswer | undefined {
  const { hasDrawing, hasSlots, needsFiles, ticket, marks, ...given } = state;
  const { text, comment, date, reading, chosen, files, pictureTexts } = given;
  const isEmpty = !(text || comment || date || reading || chosen.length || files.length || hasAny(pictureTexts));
  if (isEmpty) return;
  const slots = given.slots.map(({ url, name }) => ({ uri: url, url, name }));
  return { id: question.question_id, asked: askedBy(question), given: { ...given, slots } };
}

const hasAny = (record: object) => Object.keys(record).length > 0;

/** A question's first state, with the answer that was kept for it if there is one. */
export function revive(question: Question, kept: readonly KeptAnswer[]): QuestionState {
  const fresh = startState(question);
  const { given } = kept.find(({ id, asked }) => id === question.question_id && asked === askedBy(question)) ?? {};
  if (!given) return fresh;

  const { data: options = [], attachments = [] } = question;
  const offered = [...options.flatMap(({ value, label }) => [value, label]), ...attachments.map(({ id }) => id)];
  const state: QuestionState = {
    ...fresh,
    ...given,
    chosen: given.chosen.filter((value) => offered.includes(value)),
    slots: fresh.slots.map((slot, place) => given.slots[place] ?? slot),
  };
  const option = isSingleChoice(question) && options.find((other) => state.chosen.includes(recordedValue(other)));
  return option ? { ...state, ...choose(state, option), raisesTicket: given.raisesTicket } : state;
}

const isSingleChoice = ({ question_type }: Question) => question_type === 1;
