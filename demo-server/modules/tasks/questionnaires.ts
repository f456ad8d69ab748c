/*
 * Builds the processes that tasks are made from: those for stores, the quality inspections and the
 * client visits. Small helpers spread overrides over default values, so a question or option
 * states only what differs. Sections and processes are written as tuples without ids, and
 * `numbered` turns them into the final objects. This happens once, when the module loads, and
 * importers share the resulting objects. Ids follow from the position in each list, so the order
 * of the lists is part of the data.
 */
import { here } from '../../server/http';
import { ticketGroupGuid } from '../tickets/groups';
import type { Option, Question, Section } from './questionTypes';

/** A checklist or audit that stores are given as tasks. */
export type Process = {
  /**
   * Question ids are derived from it, and so is the guid by which the task lists offer a process.
   */
  row_id: number;
  name: string;
  process_type: number;
  sections: Section[];
  /** Besides its name, what a search finds its tasks by. */
  keywords?: readonly string[];
};

const file = (name: string) => `${here}/files/${name}`;
/**
 * The order matters twice: the window display uses position + 1 as the option value, and the fire
 * safety audit shows the first two photos.
 */
export const windowPhotos = ['window-winter.jpg', 'window-spring.jpg', 'window-festive.jpg'].map(file);

/** The values of `question_type`. */
export const kind = {
  single: 1,
  multiple: 2,
  text: 3,
  number: 4,
  date: 5,
  time: 6,
  pictures: 7,
  chart: 8,
  reading: 9,
  signature: 10,
  upload: 11,
} as const;

/**
 * Leaves out both ids because they depend on the process and on the question's place in it. Only
 * `numbered` knows these.
 */
type Draft = Omit<Question, 'question_id' | 'questioniare_id'>;

/**
 * `more` is spread last, so it overrides any default, and a question is mandatory unless it says
 * otherwise. The arrays are created anew in each call, so questions that keep the defaults don't
 * share them.
 */
const draft = (question_type: number, question: string, more: Partial<Draft> = {}): Draft => ({
  question,
  question_type,
  answer_options_data_type: 0,
  data: [],
  output_type: '',
  attachments: [],
  file_name: '',
  no_of_attachments: 0,
  is_mandatory: true,
  is_req_image: false,
  is_req_document: false,
  is_modify_submited_date: false,
  is_admin_only: false,
  ...more,
});

/**
 * Passed as `more`, or spread into it along with other overrides.
 */
const optional = { is_mandatory: false };

/**
 * `value` has no default because it tells the options of one question apart. As in `draft`,
 * whatever `more` contains wins over the defaults.
 */
const option = (label: string, value: Option['value'], more: Partial<Option> = {}): Option => ({
  label,
  value,
  action_type: 0,
  predefined_ticket_id: 0,
  crm_ticket_type_row_id: 0,
  ticket_group_guid: '',
  is_attachments_required: false,
  is_attachments_mandatory: false,
  ...more,
});

/**
 * This object and `no` are shared by the questions that use them, so changing a field at run time
 * would change it for all those questions.
 */
const yes = option('Yes', 1);
/** Requires a comment. */
const no = option('No', 2, { action_type: 1 });
/**
 * Overrides for an option that names a predefined ticket. The id is used twice, so that the group
 * always belongs to the same ticket: `ticket(2)` sets `predefined_ticket_id` to 2 and takes the
 * group guid for 2.
 */
const ticket = (id: number) => ({
  action_type: 1,
  predefined_ticket_id: id,
  crm_ticket_type_row_id: 1,
  ticket_group_guid: ticketGroupGuid(id),
});

/**
 * `more` comes after `data`, so a caller could also replace the two answers.
 */
const yesNo = (question: string, more?: Partial<Draft>) => draft(kind.single, question, { data: [yes, no], ...more });
/**
 * The output type also picks the kind: 'text' gives 3 and 'number' gives 4, so the two can't
 * disagree.
 */
const typed = (question: string, output_type: 'text' | 'number', more?: Partial<Draft>) =>
  draft(output_type === 'text' ? kind.text : kind.number, question, { output_type, ...more });
/**
 * Ids start at 700 in each call, so they tell apart only the attachments of one question: two
 * addresses get 700 and 701.
 */
const attached = (...addresses: string[]) =>
  addresses.map((attachment_url, index) => ({ id: 700 + index, attachment_url }));

/**
 * The third element is the address of a video for the whole section.
 */
type Drafts = [section: string, questions: Draft[], video?: string][];

const openingChecklist: Drafts = [
  [
    'Sales floor',
    [
      yesNo('Are all lights on and clean?'),
      yesNo('Is the floor clean and dry?'),
      draft(kind.single, 'Does the air conditioning work?', {
        data: [yes, option('No', 2, ticket(2))],
      }),
      draft(kind.single, 'Is the entrance free and tidy?', {
        data: [yes, option('No', 2, { action_type: 1, is_attachments_required: true, is_attachments_mandatory: true })],
        is_req_image: true,
        no_of_attachments: 2,
      }),
      typed('Temperature of the store', 'number', optional),
    ],
  ],
  [
    'Cash desk',
    [
      yesNo('Are all tills signed in?'),
      typed('Cash in the first till', 'number'),
      typed('Cash in the second till', 'number'),
      yesNo('Are bags and receipt rolls filled up?'),
    ],
  ],
  [
    'Team',
    [
      draft(kind.multiple, 'Who was briefed?', {
        data: ['Sales floor', 'Cash desk', 'Fitting rooms', 'Back store'].map((label, index) =>
          option(label, index + 1),
        ),
      }),
      typed('Anything the next shift should know?', 'text', optional),
      yesNo('Is everybody in uniform?', optional),
    ],
  ],
];

/** Every kind of question, and an option of every kind of action. */
const fireSafety: Drafts = [
  [
    'Before you start',
    [
      draft(kind.reading, 'Read the instructions', {
        attachments: attached(file('fire-safety.pdf')),
        file_name: 'Fire safety.pdf',
      }),
      yesNo('Did you watch the video to its end?', optional),
    ],
    file('opening.mp4'),
  ],
  [
    'Escape routes',
    [
      draft(kind.single, 'Are the escape routes free?', {
        data: [
          yes,
          option('Partly', 2, { action_type: 2, is_attachments_required: true }),
          option('Blocked', 3, { ...ticket(3), is_attachments_required: true, is_attachments_mandatory: true }),
          option('Could not be checked', 0, { action_type: 1 }),
        ],
        is_req_image: true,
        no_of_attachments: 2,
      }),
      draft(kind.multiple, 'Which exits did you open?', {
        data: ['Front door', 'Back door', 'Stair way'].map((label, index) => option(label, index + 1)),
      }),
      typed('Who is the fire warden today?', 'text'),
      typed('Extinguishers found', 'number'),
      draft(kind.date, 'When were the extinguishers serviced?', { output_type: 'date' }),
      draft(kind.time, 'When did the alarm sound?', { output_type: 'datetime', ...optional }),
    ],
  ],
  [
    'Evidence',
    [
      draft(kind.pictures, 'What is wrong in these windows?', { attachments: attached(...windowPhotos.slice(0, 2)) }),
      draft(kind.chart, 'Sales by department, for comparison', optional),
      draft(kind.upload, 'Photos of the extinguishers', {
        is_req_image: true,
        is_req_document: true,
        no_of_attachments: 2,
        ...optional,
      }),
      yesNo('Was the last drill on time?', { is_modify_submited_date: true, ...optional }),
      draft(kind.signature, 'The store manager confirms'),
    ],
  ],
];

/**
 * With `answer_options_data_type` 1 instead of the default 0, the labels here are photo addresses
 * rather than words. The values are 1 to 3, in the order of `windowPhotos`.
 */
const windowDisplay: Drafts = [
  [
    'Window',
    [
      draft(kind.single, 'Which theme does the window show?', {
        answer_options_data_type: 1,
        data: windowPhotos.map((label, index) => option(label, index + 1)),
      }),
      draft(kind.upload, 'Photos of the finished window', { is_req_image: true, no_of_attachments: 3 }),
      yesNo('Are all price tags visible?'),
    ],
  ],
];

/**
 * The spread puts four number questions, one for each name, in front of the two written out, so
 * they get the first four question ids of this process.
 */
const cashOffice: Drafts = [
  [
    'Safe',
    [
      ...['Notes of 500', 'Notes of 200', 'Notes of 100', 'Coins'].map((name) => typed(name, 'number')),
      yesNo('Does the total match the books?'),
      draft(kind.signature, 'Signature of the one who counted'),
    ],
  ],
];

/**
 * The arrow function is needed: `map` would pass the index as the second argument if it were given
 * `yesNo` itself, and that is where `more` goes.
 */
const stockRoom: Drafts = [
  [
    'Stock room',
    ['Are the aisles free?', 'Are new arrivals hung up?', 'Are returns sorted?'].map((text) => yesNo(text)),
  ],
];

/**
 * Each area becomes a section of ten questions: six about its state and four more. Six areas make
 * sixty, and another area would add ten. The names are put in lower case inside the questions but
 * kept as they are for the section title.
 */
const areas = ['Entrance', 'Sales floor', 'Fitting rooms', 'Cash desk', 'Stock room', 'Office'];

/** Sixty questions. */
const storeAudit: Drafts = areas.map((area) => [
  area,
  [
    ...['clean', 'well lit', 'free of damage', 'free of obstacles', 'at the right temperature', 'labelled'].map(
      (state) => yesNo(`Is the ${area.toLowerCase()} ${state}?`),
    ),
    typed('Items out of place', 'number', optional),
    draft(kind.multiple, 'What needs attention?', {
      data: ['Floor', 'Walls', 'Ceiling', 'Furniture'].map((label, index) => option(label, index + 1)),
      ...optional,
    }),
    typed('What did you see?', 'text', optional),
    typed('What should change?', 'text', optional),
  ],
]);

/**
 * This and the next three are the values of `process_type`, which the task rows pass on unchanged.
 */
const checklist = 1;
const audit = 2;
const photoTask = 3;
const visitTask = 13;

type ProcessDraft = [name: string, process_type: number, sections: Drafts];

/**
 * The position gives the id, so new processes belong at the end. One inserted at the top would
 * shift the ids of all others, and with them their question ids and guids. The fire safety audit
 * is third, so it has id 3 and its questions start at 3001.
 */
const drafts: ProcessDraft[] = [
  ['Opening checklist', checklist, openingChecklist],
  ['Window display', photoTask, windowDisplay],
  ['Fire safety audit', audit, fireSafety],
  ['Cash office count', checklist, cashOffice],
  ['Stock room walk', checklist, stockRoom],
  ['Monthly store audit', audit, storeAudit],
];

/**
 * `numbered` can be called here, above its definition, because function declarations are hoisted.
 * As a `const` it would throw while the module loads.
 */
export const processes = drafts.map((process, index) => numbered(process, index + 1));

/**
 * Puts the checks between a mandatory count and an optional text, all in one section. Two checks
 * make four questions, so those of the first inspection are 101001 to 101004.
 */
const inspection = (name: string, checks: string[]): ProcessDraft => [
  name,
  audit,
  [
    [
      'Sample',
      [
        typed('Pieces checked', 'number'),
        ...checks.map((check) => yesNo(check)),
        typed('Defects found', 'text', optional),
      ],
    ],
  ],
];

/** The quality checks of production. Stores aren't given these. */
export const inspections = [
  inspection('In-line inspection', ['Is the fabric free of flaws?', 'Does the work match the approved sample?']),
  inspection('Measurement check', ['Is the length within tolerance?', 'Is the width within tolerance?']),
  inspection('Final audit', ['Are all loose threads trimmed?', 'Are the labels correct?']),
].map((process, index) => numbered(process, 101 + index));

/**
 * These are numbered from 201, the inspections from 101 and the store processes from 1. The ranges
 * stay apart as long as neither of the two lower lists has more than a hundred entries.
 */
const visitDrafts: ProcessDraft[] = [
  [
    'Payment collection',
    visitTask,
    [['Payment', [yesNo('Did the client get a receipt?'), typed('Amount collected', 'number')]]],
  ],
  ['Shelf check', visitTask, [['Display', [yesNo('Is our range on display?'), yesNo('Are all sizes in stock?')]]]],
];

/** The tasks of a client visit. Stores aren't given these either. */
export const visitProcesses = visitDrafts.map((process, index) => numbered(process, 201 + index));

/**
 * Fills in the ids that the drafts leave out. The counter runs on across sections: process 1 has
 * five questions in its first section, 1001 to 1005, so the second section starts at 1006. Each
 * process has a block of a thousand ids, so more questions than that would run into the next
 * block.
 */
function numbered([name, process_type, sections]: ProcessDraft, row_id: number): Process {
  let question_id = row_id * 1000;
  // The attachment type is '.mp4' only for a section with a video, whatever the address ends in.
  return {
    row_id,
    name,
    process_type,
    sections: sections.map(([tag_name, questions, video = '']) => ({
      tag_name,
      questioner_attachment: video,
      questioner_attachment_type: video && '.mp4',
      data: questions.map((question) => ({ question_id: ++question_id, questioniare_id: row_id, ...question })),
    })),
  };
}
