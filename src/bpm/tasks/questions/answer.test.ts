import { buildAnswer, isDone, marksOf } from './answer';
import { type Answer, type Option, optionShape, type Question, questionShape } from './question';
import { addFile, choose, isChosen, type Mark, type QuestionState, startState, tick } from './state';

const question = (question_type: number, more: object = {}) =>
  questionShape({
    question_id: 7,
    questioniare_id: 3,
    question: 'Is the floor clean?',
    question_type,
    is_mandatory: true,
    ...more,
  });

const after = (tested: Question, ...steps: ((state: QuestionState) => Partial<QuestionState>)[]) =>
  steps.reduce((state, step) => Object.assign(state, step(state)), startState(tested));

const choosing = (option: Partial<Option>) => (state: QuestionState) =>
  choose(state, optionShape({ label: 'No', ...option }));
const ticking = (value: number) => (state: QuestionState) =>
  tick(state, optionShape({ label: `Option ${value}`, value }));
const adding = (type: string) => (state: QuestionState) =>
  addFile(state, 0, { url: `https://files/${type}`, uri: 'file:///1', name: 'one', type });

const untouched: Answer = {
  QuestionId: 7,
  questioniare_id: 3,
  ShortAnswer: '',
  Comment: '',
  AnswersCollection: [],
  Attachments: [],
  StartTime: null,
  EndTime: null,
  Date: '',
  Duration: 0,
  PredefinedTicketId: 0,
  crm_ticket_type_row_id: 0,
  ticket_group_guid: '',
  Answers: [],
};

test("the fields are sent in the backend's order", () => {
  const answer = buildAnswer(question(1), startState(question(1)));
  expect(JSON.stringify(answer)).toBe(JSON.stringify(untouched));
});

const midnight = new Date(2026, 4, 9).getTime();
const pictures = { attachments: [{ id: 11 }, { id: 12, attachment_url: 'https://files/12.jpg' }] };
const texts = { 11: 'Dusty', 12: 'Fine' };

test.each<[kind: string, tested: Question, steps: Parameters<typeof after>[1][], sent: Partial<Answer>]>([
  ['single choice', question(1), [choosing({ value: 1 }), choosing({ value: 2 })], { AnswersCollection: [2] }],
  ['a choice without a value', question(1), [choosing({ value: 0 })], { AnswersCollection: ['No'] }],
  ['a value that came as text', question(1), [choosing({ value: '07' })], { AnswersCollection: ['07'] }],
  ['multiple choice', question(2), [ticking(1), ticking(2), ticking(3), ticking(1)], { AnswersCollection: [2, 3] }],
  ...[3, 4, 5, 6].map((kind): [string, Question, Parameters<typeof after>[1][], Partial<Answer>] => [
    `short answer ${kind}`,
    question(kind, { output_type: 'text' }),
    [() => ({ text: '  24 shirts ' })],
    { ShortAnswer: '24 shirts' },
  ]),
  [
    'texts for pictures',
    question(7, pictures),
    [() => ({ pictureTexts: texts })],
    {
      Answers: [
        { Id: 11, Answer: 'Dusty' },
        { Id: 12, Answer: 'Fine' },
      ],
    },
  ],
  [
    'reading over midnight',
    question(9, pictures),
    [() => ({ reading: { from: midnight - 20_500, to: midnight + 84_700 } })],
    {
      StartTime: '2026-05-08 23:59:39.500',
      EndTime: '2026-05-09 00:01:24.700',
      Duration: 105,
      Answers: [
        { Id: 11, Answer: '' },
        { Id: 12, Answer: '' },
      ],
    },
  ],
  ['signature', question(10), [() => ({ text: 'https://files/sign.png' })], { ShortAnswer: 'https://files/sign.png' }],
  [
    'uploads, of which none is ever dropped',
    question(11, { is_req_image: true, is_req_document: true, no_of_attachments: 1 }),
    [adding('image/png'), adding('application/pdf')],
    {
      Attachments: [
        { AttachmentURL: 'https://files/image/png', AttachmentType: 'image/png' },
        { AttachmentURL: 'https://files/application/pdf', AttachmentType: 'application/pdf' },
      ],
    },
  ],
])('%s is required, and sent once given', (_, tested, steps, sent) => {
  const before = startState(tested);
  expect(marksOf(tested, before)).not.toEqual([]);
  expect(isDone(tested, before)).toBe(false);

  const state = after(tested, ...steps);
  expect(marksOf(tested, state)).toEqual([]);
  expect(isDone(tested, state)).toBe(true);
  expect(buildAnswer(tested, state)).toEqual({ ...untouched, ...sent });
});

test.each<[why: string, tested: Question, patch: Partial<QuestionState>, marks: Mark[]]>([
  ['a chart requires nothing', question(8), {}, []],
  ['blanks are no answer', question(3), { text: '  ' }, ['answer']],
  ['nor is a text for one picture of two', question(7, pictures), { pictureTexts: { 11: 'Dusty' } }, ['answer']],
  ['an optional question may stay open', question(3, { is_mandatory: false }), {}, []],
  ['its date may not', question(3, { is_mandatory: false, is_modify_submited_date: true }), {}, ['date']],
  ['a drawn signature is not lost silently', question(10, { is_mandatory: false }), { hasDrawing: true }, ['unsaved']],
  [
    'uploads belong to kind 11 or to an option',
    question(2, { is_req_image: true, no_of_attachments: 2 }),
    { chosen: [{ label: 'Door', value: 1 }] },
    [],
  ],
])('%s', (_, tested, patch, marks) => {
  expect(marksOf(tested, { ...startState(tested), ...patch })).toEqual(marks);
});

const ticketOption = { action_type: 1, predefined_ticket_id: 4, crm_ticket_type_row_id: 5, ticket_group_guid: 'g' };
const ticket = { PredefinedTicketId: 4, crm_ticket_type_row_id: 5, ticket_group_guid: 'g' };

test.each<[first: Partial<Option>, then: Partial<Option> | undefined, comment: boolean, ticket?: object]>([
  [{ action_type: 0 }, undefined, false],
  [{ action_type: 1 }, undefined, true],
  [{ action_type: 2 }, undefined, true],
  [ticketOption, undefined, true, ticket],
  [{ ...ticketOption, action_type: 2 }, undefined, false],
  [ticketOption, { action_type: 2, predefined_ticket_id: 9 }, true],
  [ticketOption, { action_type: 3 }, true],
  [ticketOption, { action_type: 0 }, false],
])('choosing %j, then %j', (first, then, hasComment, proposed = {}) => {
  const tested = question(1);
  const state = after(tested, choosing(first), ...(then ? [choosing({ label: 'Yes', ...then })] : []));
  expect(state.hasComment).toBe(hasComment);
  expect(buildAnswer(tested, state)).toMatchObject({
    ...untouched,
    AnswersCollection: [then ? 'Yes' : 'No'],
    ...proposed,
  });
  expect(buildAnswer(tested, { ...state, raisesTicket: false })).toMatchObject({ PredefinedTicketId: 0 });
});

test('options with equal values are told apart by their label', () => {
  const [yes, no] = [optionShape({ label: 'Yes', value: 1 }), optionShape({ label: 'No', value: 1, ...ticketOption })];
  const state = after(question(1), choosing(yes), choosing(no));
  expect([isChosen(state, yes), isChosen(state, no)]).toEqual([false, true]);
  expect(buildAnswer(question(1), state)).toMatchObject({ AnswersCollection: [1], ...ticket });
});

test('a comment typed for one option is still sent with another', () => {
  const tested = question(1);
  const state = after(tested, choosing({ action_type: 1 }), () => ({ comment: ' Wet ' }), choosing({ action_type: 0 }));
  expect(buildAnswer(tested, state).Comment).toBe('Wet');
});

test('an option that needs a photo gets a slot for it', () => {
  const option = { label: 'No', is_attachments_mandatory: true };
  const tested = question(1, { is_req_image: true, data: [option] });
  const state = after(tested, choosing(option));
  expect(state).toMatchObject({ hasSlots: true, slots: [{ uri: '' }] });
  expect(marksOf(tested, state)).toEqual(['photo']);
  expect(marksOf(tested, after(tested, choosing(option), adding('image/webp')))).toEqual([]);
});
