import { EnumTypes } from '@/core/constants/enums';
import type { GreetingItem } from '@/core/session/user';
import { markShown, nextGreeting } from './greetings';

const { Birthday, Congratulation1, Congratulation2 } = EnumTypes.WISH_TYPES;

const greeting = (data_title: string, data_type: number, isGreeted?: boolean): GreetingItem => ({
  data_type,
  data_title,
  image_url: '',
  data_user_name: 'Asha',
  data_special_text: '',
  data_message: '',
  isGreeted,
});

test('greetings come one by one; what was shown and what has no card is passed over', () => {
  let greetings = [
    greeting('seen', Birthday, true),
    greeting('unmarked', Birthday),
    greeting('without a card', Congratulation2, false),
    greeting('first', Birthday, false),
    greeting('second', Congratulation1, false),
  ];
  const titles = [];
  for (let shows = 0; shows < 3; shows++) {
    const next = nextGreeting(greetings);
    titles.push(next.greeting?.data_title);
    greetings = next.greetings;
  }
  expect(titles).toEqual(['first', 'second', undefined]);
  expect(greetings.every(({ isGreeted }) => isGreeted)).toBe(true);
});

test('a greeting that the backend sends again was shown already', () => {
  const fresh = [greeting('birthday', Birthday, false), greeting('award', Congratulation1, false)];
  const { greetings } = nextGreeting(fresh);
  expect(nextGreeting(markShown(fresh, greetings)).greeting?.data_title).toBe('award');
});
