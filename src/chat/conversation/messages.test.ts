import { chatConversation } from '../records';
import { type ChatMessage, isOwnMessage, readMessage, withMessages } from './messages';

const read = (key: string, value: object) => readMessage(key, value, 'https://p.test/a.png') as ChatMessage;

test('a stored message is read with the name from `email`, and as received', () => {
  const user = { email: 'Priya', name: 'ignored', _id: 'guid-2', avatar: '' };
  expect(read('k', { text: 'Hi', user, createdAt: 86_400_000, image: 'i', sent: true, received: false })).toEqual({
    _id: 'k',
    text: 'Hi',
    createdAt: new Date('1970-01-02T00:00:00Z'),
    user: { email: 'Priya', name: 'Priya', _id: 'guid-2', avatar: 'https://p.test/a.png' },
    audio: '',
    image: 'i',
    video: '',
    sent: true,
    received: true,
  });
  expect(read('k', { text: 'Hi' }).user).toMatchObject({ email: '', name: '', _id: 0 });
  expect(readMessage('k', 'no record', '')).toBeUndefined();
});

test.each([
  [1, { _id: 'theirs', email: 'Daniel' }, true],
  [1, { _id: 'mine', email: 'Priya' }, false],
  [2, { _id: 'theirs', email: 'Priya' }, true],
  [2, { _id: 'theirs', email: 'Daniel' }, false],
])('in a conversation of type %i, a message of %j is Priya’s: %s', (Type, user, isOwn) => {
  expect(isOwnMessage(read('k', { user }), chatConversation({ Type, _id: 'theirs' }), 'Priya')).toBe(isOwn);
});

test('messages are kept once each, in the byte order of their keys', () => {
  const some = (...keys: string[]) => keys.map((key) => read(key, {}));
  expect(withMessages(some('-OB', '-Oa'), some('-O_', '-OB', '-O9')).map(({ _id }) => _id)).toEqual([
    '-O9',
    '-OB',
    '-O_',
    '-Oa',
  ]);
});
