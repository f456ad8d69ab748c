import { type Transfer, transferOf } from './transfer';

const cases: [number, number, Transfer][] = [
  [400, 1000, { amount: '400 Bytes/1 KB', percent: 40 }],
  [999, 1000, { amount: '999 Bytes/1 KB', percent: 100 }],
  [1_500_000, 3_000_000, { amount: '1.5 MB/3 MB', percent: 50 }],
  [0, 0, { amount: '0 Bytes/0 Bytes', percent: 0 }],
];

test.each(cases)('%d of %d bytes', (done, total, transfer) => {
  expect(transferOf(done, total)).toEqual(transfer);
});
