import { sectionShape } from './question';
import { answersIn, collect, keptAnswers, openSheet } from './sheetState';

const sections = (...ids: number[][]) =>
  ids.map((questions, place) =>
    sectionShape({
      tag_name: `Section ${place + 1}`,
      data: questions.map((question_id) => ({
        question_id,
        questioniare_id: 1,
        question: 'Name?',
        question_type: 3,
        is_mandatory: true,
      })),
    }),
  );

test('all answers are collected in order, and everything that is missing is marked at once', () => {
  const sheet = openSheet(sections([1, 2, 3], [1, 4]));
  const entries = sheet.flatMap((section) => section.entries);
  entries[0]?.state.set({ text: 'Asha' });

  expect(collect(sheet).firstInvalid).toBe(entries[1]);
  expect(entries.map(({ state }) => state.get().marks.length)).toEqual([0, 1, 1, 1, 1]);

  for (const { state } of entries) state.set({ text: 'Asha' });
  const { answers, firstInvalid } = collect(sheet);
  expect(firstInvalid).toBeUndefined();
  expect(answers.map(({ QuestionId }) => QuestionId)).toEqual([1, 2, 3, 1, 4]);
});

test('a reload keeps the answers', () => {
  const before = openSheet(sections([1, 2], [1]));
  before[1]?.entries[0]?.state.set({ text: 'Asha' });
  const again = openSheet(sections([2], [5, 1]), before);
  expect(again.flatMap(({ entries }) => entries.map(({ state }) => state.get().text))).toEqual(['', '', 'Asha']);
  expect(openSheet([], again)).toBe(again);
});

test('answers that an older version has kept fit the questions that still ask for the same', () => {
  const stored = Object.keys(answersIn(openSheet(sections([1, 2])))).map((key) => [
    key,
    { text: 'Asha', chosen: 'Yes' },
  ]);
  const again = sections([1, 2]);
  for (const question of again[0]?.data.slice(1) ?? []) question.question_type = 10;
  const { answers } = collect(openSheet(again, [], keptAnswers(Object.fromEntries(stored))));
  expect(answers.map(({ ShortAnswer }) => ShortAnswer)).toEqual(['Asha', '']);
});
