import { keptAnswer, revive } from './keptAnswer';
import { keptSheet, openSheet } from './sheetState';
import { addFile, choose, type QuestionState, startState } from './state';
import type { Option, Question, Section } from './types';

const blocked: Option = { label: 'Blocked', value: 3, action_type: 1, predefined_ticket_id: 4 };
const free: Option = { label: 'Free', value: 1, action_type: 0 };

const choice: Question = {
  question_id: 7,
  questioniare_id: 3,
  question: 'Are the escape routes free?',
  question_type: 1,
  no_of_attachments: 1,
  data: [free, blocked],
};
const text: Question = { ...choice, question_type: 3, output_type: 'text', data: [] };

/** Through the device's store, into the question as it is now. */
const back = (before: Question, state: Partial<QuestionState>, now = before) =>
  revive(now, [JSON.parse(JSON.stringify(keptAnswer(before, { ...startState(before), ...state })))]);

test('an answer returns whole, with what its option asks for', () => {
  const chosen = { ...startState(choice), ...choose(startState(choice), blocked), comment: 'Boxes' };
  const file = { url: 'https://files/1.jpg', uri: 'file:///cache/1.jpg', name: '1.jpg', type: 'image/jpeg' };
  const state = { ...chosen, ...addFile(chosen, 0, file) };
  // The device may have cleared its own copy of the photo away.
  const slots = [{ uri: file.url, url: file.url, name: file.name }];
  expect(back(choice, state)).toEqual({ ...state, slots });
  expect(back(choice, { ...state, raisesTicket: false }).raisesTicket).toBe(false);
});

test.each<[why: string, before: Question, state: Partial<QuestionState>, now: Question, kept: Partial<QuestionState>]>([
  ['another wording', text, { text: 'Asha' }, { ...text, question: 'Who?' }, { text: 'Asha' }],
  ['a date in place of a text', text, { text: 'Asha' }, { ...text, output_type: 'date' }, { text: '' }],
  ['another kind', text, { text: 'Asha' }, choice, { text: '' }],
  ['another question', text, { text: 'Asha' }, { ...text, question_id: 8 }, { text: '' }],
  ['an option more', choice, { chosen: [1] }, { ...choice, data: [blocked, free] }, { chosen: [1] }],
  ['an option less', choice, { chosen: [1] }, { ...choice, data: [blocked] }, { chosen: [] }],
])('the questionnaire changed meanwhile: %s', (_, before, state, now, kept) => {
  expect(back(before, state, now)).toMatchObject(kept);
});

test('an untouched questionnaire, or a drawing that was not saved, is no draft', () => {
  const sheet = openSheet([{ tag_name: 'Safety', data: [text, choice] }]);
  sheet[0]?.entries[0]?.state.set({ hasDrawing: true, marks: ['answer'] });
  expect(keptSheet(sheet)).toBeUndefined();
});

test('answers stay in their section, and move when it got another name', () => {
  const section = (tag_name: string): Section => ({ tag_name, data: [text] });
  const sheet = openSheet([section('Front'), section('Back')]);
  for (const { section: of, entries } of sheet) entries[0]?.state.set({ text: of.tag_name });
  const again = openSheet([section('Entrance'), section('Back')], [], keptSheet(sheet));
  expect(again.map(({ entries }) => entries[0]?.state.get().text)).toEqual(['Front', 'Back']);
});
