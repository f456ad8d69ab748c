import { fireEvent, render, screen } from '@testing-library/react-native';
import { DataConstants } from '@/core/constants/lists';
import { SetGlobalConstants } from '@/core/session/session';
import { generalFilters } from './GeneralFilterScreen';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const Filter = generalFilters({
  WMSVoucherListFilter: {
    categories: DataConstants.GeneralFilterLeftData,
    statusesFrom: () => ({ voucherType: 98, all: 0 }),
    dateFormat: 'YYYY/MM/DD',
  },
});

test('a failed status list is retried, and "APPLY" returns the dates in the format of the member', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', DBName: 'db' });
  const respond = (body: unknown) => ({ status: 200, text: async () => JSON.stringify(body) });
  global.fetch = jest
    .fn()
    .mockResolvedValueOnce(respond({ api_status_id: 400 }))
    .mockResolvedValueOnce(respond([{ status_id: '2', status_name: 'Pending' }]));
  const filterCallBack = jest.fn();
  const params = { filterData: { fromDate: '2026-01-05', toDate: '2026/01/09' }, filterCallBack };
  render(<Filter route={{ name: 'WMSVoucherListFilter', params }} navigation={{ goBack: jest.fn() }} />);

  fireEvent.press(screen.getByText('Status'));
  fireEvent.press(await screen.findByText('Try again'));
  fireEvent.press(await screen.findByText('Pending'));
  expect(screen.getByText('All')).toBeTruthy();
  fireEvent.press(screen.getByText('APPLY'));
  expect(filterCallBack.mock.lastCall[0]).toMatchObject({
    allSelectedIdsArray: { Status: [{ id: 2, name: 'Pending' }] },
    fromDate: '2026/01/05',
    toDate: '2026/01/09',
  });
});
