import { DataConstants } from './lists';
import { modulesData } from './modules';
import { GetPageTitle, Titles } from './titles';
import { CREATE_USING, EXCESS_ALLOWED } from './voucherOptions';

test.each([
  ['list', 7, 'Sale Order'],
  ['add', 7, 'SO'],
  ['list', 0, ''],
  ['add', 0, 'Direct'],
  ['list', 22, ''],
] as const)('the "%s" title of document kind %i', (kind, voucherType, title) => {
  expect(GetPageTitle(kind, voucherType)).toBe(title);
});

test('list titles are known by their own names too', () => {
  expect(Object.keys(Titles)).toHaveLength(21);
  expect(Titles.soList).toBe('Sale Order');
});

test('documents sent for approval are shown as pending', () => {
  const names = DataConstants.VoucherStatusData.filter(({ id }) => id === 25 || id === 54).map(({ name }) => name);
  expect(names).toEqual(['Pending Approval', 'Sales Invoice Paid']);
});

test('filters offer their periods and categories in reading order', () => {
  const names = (list: readonly { name: string }[]) => list.map(({ name }) => name);
  expect(names(DataConstants.GeneralDateRangeData)).toEqual([
    'Custom',
    'Today',
    'Yesterday',
    'Last 7 days',
    'Last 30 days',
    'This Week',
    'This Month',
    'Last Month',
  ]);
  expect(DataConstants.SalesInsightsFilterLeftData.map(({ id }) => id)).toEqual([1, 2, 3, 5, 6, 7, 8, 9]);
});

test('a goods receipt can be made from seven sources', () => {
  expect(CREATE_USING.voucher_GRN?.map(({ name }) => name)).toEqual([
    'Direct',
    'PO',
    'CIR',
    'Ship',
    'PI',
    'Job_Order',
    'ASN',
  ]);
  expect(CREATE_USING.voucher_debit_note).toBeUndefined();
});

test('"No" to excess is sent as 2', () => {
  expect(EXCESS_ALLOWED.map(({ label, value, selected }) => [label, value, selected])).toEqual([
    ['Yes', '1', true],
    ['No', '2', false],
  ]);
});

test('module rows are numbered in order', () => {
  expect(modulesData.data.map(({ row_id }) => row_id)).toEqual(modulesData.data.map((_, index) => index + 1));
});
