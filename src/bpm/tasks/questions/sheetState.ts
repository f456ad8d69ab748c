import { useSyncExternalStore } from 'react';
import { createVars, type Vars } from '@/core/session/createVars';
import { buildAnswer, canBeAnswered, isDone, marksOf } from './answer';
import { type QuestionState, startState } from './state';
import type { Answer, Question, Section } from './types';

/** A question with its own state, so that typing in one draws no other anew. */
export type Entry = { question: Question; state: Vars<QuestionState> };

export type SheetSection = { section: Section; entries: readonly Entry[] };

/** Builds the sheet. After a reload, questions that are still there keep their answers. */
export function openSheet(sections: readonly Section[], before: readonly SheetSection[] = []): SheetSection[] {
  return sections.map((section) => {
    const known = before.find((other) => other.section.tag_name === section.tag_name)?.entries ?? [];
    return {
      section,
      entries: section.data.map((question) => {
        const entry = known.find((other) => other.question.question_id === question.question_id);
        return { question, state: entry?.state ?? createVars(() => startState(question)) };
      }),
    };
  });
}

const entriesOf = (sheet: readonly SheetSection[]) => sheet.flatMap(({ entries }) => entries);

/** Every answer in order. Questions that still lack something are marked; with one of them, nothing may be sent. */
export function collect(sheet: readonly SheetSection[]): { answers: Answer[]; firstWrong?: Entry } {
  const entries = entriesOf(sheet);
  for (const { question, state } of entries) {
    const { text, comment } = state.get();
    state.set({ text: text.trim(), comment: comment.trim(), marks: marksOf(question, state.get()) });
  }
  return {
    answers: entries.map(({ question, state }) => buildAnswer(question, state.get())),
    firstWrong: entries.find(({ state }) => state.get().marks.length > 0),
  };
}

/** Calls the listener at every change of an answer, until the returned function is called. */
function watchSheet(sheet: readonly SheetSection[], listener: () => void) {
  const stops = entriesOf(sheet).map(({ state }) => state.subscribe(listener));
  return () => {
    for (const stop of stops) stop();
  };
}

export function useProgress(sheet: readonly SheetSection[]) {
  const entries = entriesOf(sheet);
  const done = useSyncExternalStore(
    (listener) => watchSheet(sheet, listener),
    () => entries.filter(({ question, state }) => isDone(question, state.get())).length,
  );
  return { done, total: entries.filter(({ question }) => canBeAnswered(question)).length };
}
