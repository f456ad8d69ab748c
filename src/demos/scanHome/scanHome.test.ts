import { getGreetingTime } from './scanHome';

test.each([
  [0, 'Good Morning'],
  [11, 'Good Morning'],
  [12, 'Good Afternoon'],
  [17, 'Good Afternoon'],
  [18, 'Good Evening'],
])('the greeting in hour %p is %p', (hour, greeting) => {
  expect(getGreetingTime(hour)).toBe(greeting);
});
