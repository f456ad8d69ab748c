import { hasHistory, historyOf, movesFor, stockRequest } from './requests';

const [requester, acceptor, colleague] = [7, 8, 9];

test.each([
  ['Pending', 1, 'Cancel', 'Accept', 'Accept'],
  ['Accepted', 2, 'Cancel History', 'Reject Dispatch History', 'History'],
  ['Rejected', 4, 'Cancel History', 'History', 'History'],
  ['Dispatched', 5, 'Received Cancel History', 'History', 'History'],
  ['Received', 6, 'History', 'History', 'History'],
  ['Cancelled', 7, 'History', 'History', 'History'],
])('the buttons of a %s request for its requester, its acceptor and a colleague', (_, voucher_status, ...expected) => {
  const request = stockRequest({ voucher_status, parent_row_id: `${requester}`, secondary_partner_id: acceptor });
  const buttonsFor = (user: number) =>
    [...movesFor(request, user).map(({ title }) => title), ...(hasHistory(request) ? ['History'] : [])].join(' ');
  expect([requester, acceptor, colleague].map(buttonsFor)).toEqual(expected);
});

test.each([
  [
    '[{"api_status_id":"2","status_message":null}]',
    [{ api_status_id: 2, Date: '', common_name: '', status_message: '' }],
  ],
  ['[{broken', undefined],
  [null, undefined],
])('the history %s', (secondary_partner, expected) => {
  jest.spyOn(console, 'log').mockImplementation();
  expect(historyOf(stockRequest({ secondary_partner }))).toEqual(expected);
});
