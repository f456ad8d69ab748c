import { keysOf } from './FeedbackPicker';

test.each([
  [{ pageTitle: 'Ticket Type', flag: 'LOSFit', fromPage: true }, 'Ticket Type', 'LOSFit'],
  [{ pageTitle: 'Ticket Status', flag: 'LOSFit' }, 'LOSFit', 'Ticket Status'],
  [{ pageTitle: 'Ticket Status', flag: 'Other' }, 'Ticket Status', 'Ticket Status'],
  [{ pageTitle: 'Ticket Status', fromPage: true }, 'Ticket Status', ''],
])('%j lists "%s" and calls back with "%s"', (params, source, callback) => {
  expect(keysOf(params)).toEqual({ source, callback });
});
