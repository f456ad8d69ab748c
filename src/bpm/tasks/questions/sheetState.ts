import { useSyncExternalStore } from 'react';
import { createVars, type Vars } from '@/core/createVars';
import { buildAnswer, canBeAnswered, isDone, marksOf } from './answer';
import { holdsSomething, type QuestionState, startState } from './state';
import type { Answer, Question, Section } from './types';

/** A question with its own state, so that typing in one draws no other anew. */
export type Entry = { question: Question; state: Vars<QuestionState> };

export type SheetSection = { section: Section; entries: readonly Entry[] };

/** The questionnaire to fill in. What was answered in the one before stays with the same questions. */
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

/** Draws a component again when what it counts in the whole sheet changes. */
function useSheet<Count extends number | boolean>(
  sheet: readonly SheetSection[],
  count: (entries: readonly Entry[]) => Count,
) {
  const entries = entriesOf(sheet);
  const subscribe = (listener: () => void) => {
    const stops = entries.map(({ state }) => state.subscribe(listener));
    return () => {
      for (const stop of stops) stop();
    };
  };
  return useSyncExternalStore(subscribe, () => count(entries));
}

export const useHasInput = (sheet: readonly SheetSection[]) =>
  useSheet(sheet, (entries) => entries.some(({ state }) => holdsSomething(state.get())));

export function useProgress(sheet: readonly SheetSection[]) {
  const done = useSheet(
    sheet,
    (entries) => entries.filter(({ question, state }) => isDone(question, state.get())).length,
  );
  return { done, total: entriesOf(sheet).filter(({ question }) => canBeAnswered(question)).length };
}
