/*
 * Holds the conversations with which a tenant's chat starts. They contain no absolute times: the
 * chat data turns `hoursAgo` and `minutesApart` into timestamps when it builds its state. Writers
 * and members are user ids, and each has to exist among the tenant's people, or building the chat
 * is refused.
 */
import { here } from '../../server/http';

/** The writer's user id, the text, and a picture if there is one. */
type Line = readonly [writer: number, text: string, image?: string];

/**
 * With a `group` name the members form a group; without one, `members` has to be the two users of
 * a private chat.
 */
export type History = {
  members: number[];
  /** The name of a group. */
  group?: string;
  /** How long ago the last line was written. */
  hoursAgo: number;
  /**
   * The same gap lies between all neighbouring lines, so it has no effect on a single line, where
   * it is 0.
   */
  minutesApart: number;
  /**
   * Oldest first, since the last one gets the time of `hoursAgo`.
   */
  lines: Line[];
};

/**
 * The ids of the users, in the order of the names.
 */
const [priya, daniel, aarti, vikram, neha, rohit, lakshmi, nisha] = [1, 2, 3, 4, 5, 6, 9, 25];

/**
 * The order sets only the ids of groups, as the chat list is sorted by time. User 1 is in all but
 * the last conversation, which therefore shows up only for users 2 and 6.
 */
export const histories: History[] = [
  {
    members: [priya, aarti],
    hoursAgo: 0.2,
    minutesApart: 95,
    lines: [
      [aarti, 'The winter window kit has arrived'],
      [priya, 'All three boxes?'],
      [aarti, 'Two. The courier says the third comes tomorrow'],
      [priya, 'Which one is missing?'],
      [aarti, 'The lights'],
      [priya, 'Then start with the mannequins'],
      [aarti, 'Do we keep the festive backdrop?'],
      [priya, 'No, pack it for the warehouse'],
      [aarti, 'Will do'],
      [aarti, 'One mannequin has a cracked base'],
      [priya, 'Please raise a ticket, with a photo'],
      [aarti, 'Done'],
      [priya, 'Thanks. Use the spare from the stock room meanwhile'],
      [aarti, 'The lights are here'],
      [priya, 'Good. Ask Vikram to help with the ladder'],
      [aarti, 'He is on the till until two'],
      [priya, 'After two is fine'],
      [aarti, 'Jackets on the left or in the middle?'],
      [priya, 'In the middle, with the scarves next to them. The guide wants the price cards at eye level this time.'],
      [aarti, 'Finished!'],
      [aarti, '', `${here}/files/window-winter.jpg`],
      [priya, 'That looks lovely'],
      [priya, 'I will send it to Nisha'],
      [aarti, 'Two customers have already asked for the jacket'],
      [priya, 'Then let us order more in M and L'],
    ],
  },
  {
    members: [priya, daniel, aarti, vikram, neha],
    group: 'Indiranagar floor team',
    hoursAgo: 1,
    minutesApart: 7,
    lines: [
      [priya, 'The stock count starts at eight on Friday. Who can come early?'],
      [vikram, 'I can'],
      [neha, 'Me too'],
      [neha, 'I will charge the scanners the night before'],
      [daniel, 'I can be there by half past'],
      [priya, 'Thank you all. Breakfast is on me'],
    ],
  },
  {
    members: [priya, daniel],
    hoursAgo: 24,
    minutesApart: 4,
    lines: [
      [daniel, 'Could I swap my Saturday shift with Rohit?'],
      [priya, 'Yes, if he agrees'],
    ],
  },
  { members: [priya, nisha], hoursAgo: 72, minutesApart: 0, lines: [[nisha, 'I am visiting your store next week']] },
  { members: [priya, lakshmi], hoursAgo: 240, minutesApart: 0, lines: [[lakshmi, 'The transfer left this morning']] },
  { members: [daniel, rohit], hoursAgo: 23, minutesApart: 0, lines: [[rohit, 'Saturday works for me']] },
];
