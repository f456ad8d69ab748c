import type { ComponentType } from 'react';
import { MultipleChoice, SingleChoice } from './Choices';
import { Documents } from './Documents';
import { PictureTexts } from './PictureTexts';
import type { Question } from './question';
import { SampleChart } from './SampleChart';
import { ShortAnswer } from './ShortAnswer';
import { Signature } from './Signature';
import type { Change, QuestionState } from './state';

export type InputProps = { question: Question; state: QuestionState; change: Change };

type Kind = {
  Input?: ComponentType<InputProps>;
  /** Shown under the question. */
  caption?: string;
  /** Absent where there is nothing to answer. */
  isAnswered?: (state: QuestionState, question: Question) => boolean;
  /** The error for an unanswered mandatory question. */
  missing?: string;
};

const hasChoice = ({ chosen }: QuestionState) => chosen.length > 0;
const hasText = ({ text }: QuestionState) => text.trim() !== '';

const shortAnswer: Kind = { Input: ShortAnswer, isAnswered: hasText, missing: 'Please answer this question' };

/** The kinds of question by their `question_type`. */
export const questionKinds: Readonly<Record<number, Kind>> = {
  1: { Input: SingleChoice, isAnswered: hasChoice, missing: 'Choose an answer' },
  2: { Input: MultipleChoice, isAnswered: hasChoice, missing: 'Choose at least one answer' },
  3: shortAnswer,
  4: shortAnswer,
  5: shortAnswer,
  6: shortAnswer,
  7: {
    Input: PictureTexts,
    caption: 'Select image to write',
    isAnswered: ({ pictureTexts }, { attachments }) => attachments.every(({ id }) => pictureTexts[id]),
    missing: 'Write a text for every picture',
  },
  8: { Input: SampleChart },
  9: { Input: Documents, isAnswered: (state) => readingTime(state) > 0, missing: 'Open the document and read it' },
  10: {
    Input: Signature,
    caption: 'Give your signature here',
    isAnswered: hasText,
    missing: 'Sign and save the signature',
  },
  // No input of its own: `QuestionItem` renders the upload slots, which single choices use too.
  11: { isAnswered: ({ files }) => files.length > 0 },
};

/** Whole seconds between the opening and the closing of the document read last. */
export const readingTime = ({ reading }: QuestionState) =>
  reading ? Math.floor(reading.to / 1000) - Math.floor(reading.from / 1000) : 0;
