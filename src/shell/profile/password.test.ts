import { passwordProblem } from './password';

test.each([
  ['blue door', 'blue door', undefined],
  ['blue door', 'blue doors', 'New password not matching with confirm password'],
  ['', '', 'Please enter a new password'],
  [' door', ' door', 'A password cannot begin or end with a space'],
  ['door ', 'door ', 'A password cannot begin or end with a space'],
])('%p confirmed as %p: %s', (password, confirmation, problem) => {
  expect(passwordProblem(password, confirmation)).toBe(problem);
});
