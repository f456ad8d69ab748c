/*
 * Checks how the entries of an agent's response become chat messages: which member decides the
 * kind, which entries are dropped and what is read out.
 */
import { dialogFlowAgentResponse, spokenText } from './botMessages';

const text = { text: { text: ['First', 'Second'] } };
const image = { image: { imageUri: 'https://a.test/p.png' } };
const pdf = { quickReplies: { title: 'https://a.test/d.pdf' } };
/**
 * A chart message carries only its title, so this address must not turn up in the result.
 */
const card = { card: { imageUri: 'https://a.test/ignored.png' } };

const read = (fulfillmentMessages: unknown[]) =>
  dialogFlowAgentResponse({ queryResult: { queryText: '', fulfillmentText: '', fulfillmentMessages } });

test('each entry becomes a message of its kind', () => {
  const blank = { text: '', image: '', pdf: '' };
  expect(read([text, image, pdf, card])).toEqual([
    { ...blank, messageType: 'text', title: 'Text', text: 'First' },
    { ...blank, messageType: 'image', title: 'Image', image: 'https://a.test/p.png' },
    { ...blank, messageType: 'pdf', title: 'PDF', pdf: 'https://a.test/d.pdf' },
    { ...blank, messageType: 'chart', title: 'SalesVsTarget Chart' },
  ]);
});

// The expected values are what `spokenText` returns: the text itself, or else the kind. In the
// first case the members stand in reverse order of precedence, so the order within an entry can't
// be what decides.
test.each([
  [
    'the first member decides',
    [
      { ...card, ...pdf, ...image, ...text },
      { ...card, ...pdf },
    ],
    ['First', 'pdf'],
  ],
  ['an empty member does not count', [{ text: {}, ...card }], ['chart']],
  ['other kinds are skipped', [{ payload: { a: 1 } }, 'text'], []],
  [
    'only web addresses are shown',
    [{ image: { imageUri: 'file:///p.png' } }, { quickReplies: { title: 'javascript:1' } }],
    [],
  ],
])('%s', (_rule, entries, spoken) => {
  expect(read(entries).map(spokenText)).toEqual(spoken);
});
