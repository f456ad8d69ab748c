import { useSyncExternalStore } from 'react';
import { createVars, type Vars } from '@/core/session/createVars';
import { buildAnswer, canBeAnswered, isDone, marksOf } from './answer';
import { type KeptAnswer, keptAnswer, revive } from './keptAnswer';
import type { QuestionState } from './state';
import type { Answer, Question, Section } from './types';

/** A question with its own state, so that typing in one draws no other anew. */
export type Entry = { question: Question; state: Vars<QuestionState> };

export type SheetSection = { section: Section; entries: readonly Entry[] };

/** The answers by the name of their section, as a draft holds them. */
export type KeptSheet = Readonly<Record<string, readonly KeptAnswer[]>>;

/** The questionnaire to fill in. What was answered in the one before, or kept of it, stays with the same questions. */
export function openSheet(
  sections: readonly Section[],
  before: readonly SheetSection[] = [],
  keptSheet: KeptSheet = {},
): SheetSection[] {
  const names = sections.map(({ tag_name }) => tag_name);
  const homeless = Object.keys(keptSheet).flatMap((name) => (names.includes(name) ? [] : (keptSheet[name] ?? [])));
  return sections.map((section) => {
    const known = before.find((other) => other.section.tag_name === section.tag_name)?.entries ?? [];
    const kept = [...(keptSheet[section.tag_name] ?? []), ...homeless];
    return {
      section,
      entries: section.data.map((question) => {
        const entry = known.find((other) => other.question.question_id === question.question_id);
        return { question, state: entry?.state ?? createVars(() => revive(question, kept)) };
      }),
    };
  });
}

/** What a draft holds of the questionnaire; undefined while nothing is answered. */
export function keptSheet(sheet: readonly SheetSection[]): KeptSheet | undefined {
  const kept = sheet.map(({ section, entries }) => [
    section.tag_name,
    entries.flatMap(({ question, state }) => keptAnswer(question, state.get()) ?? []),
  ]);
  return kept.some(([, answers]) => answers?.length) ? Object.fromEntries(kept) : undefined;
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
export function watchSheet(sheet: readonly SheetSection[], listener: () => void) {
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
