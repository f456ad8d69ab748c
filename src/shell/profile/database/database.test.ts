import initSqlJs, { type Database } from 'sql.js';
import {
  deleteItem,
  deleteItems,
  dropItems,
  insertItems,
  resetItems,
  selectItems,
  selectWholeItems,
  updateItem,
} from './cycleCountItems';
import { SQLiteHelper } from './database';

let mockDatabase: Database;

// The same SQLite, compiled for Node, in place of the device's.
jest.mock('expo-sqlite', () => ({
  openDatabaseAsync: async () => ({
    prepareAsync: async (query: string) => {
      const statement = mockDatabase.prepare(query);
      return {
        executeAsync: async (parameters: (string | number)[]) => {
          statement.bind(parameters);
          const rows: unknown[] = [];
          while (statement.step()) {
            rows.push(statement.getAsObject());
          }
          const [[lastInsertRowId] = []] = mockDatabase.exec('SELECT last_insert_rowid()')[0]?.values ?? [];
          return { lastInsertRowId, changes: mockDatabase.getRowsModified(), getAllAsync: async () => rows };
        },
        finalizeAsync: async () => statement.free(),
      };
    },
  }),
}));

const run = SQLiteHelper.transactionF;
const time = '2026-12-26 09:30:00.000';

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  mockDatabase = new (await initSqlJs()).Database();
});

beforeEach(async () => {
  await run({ query: dropItems });
  await SQLiteHelper.createTableF('cycleCount');
  await SQLiteHelper.createTableF('cycleCount');
});

test('items are written, changed and deleted by their row', async () => {
  expect(await run(insertItems(['a', 'b', 'c'], 4, time))).toMatchObject({ insertId: 3, rowsAffected: 3 });
  expect(await run({ query: updateItem, queryParams: ['x', 2, 2, time, 6] })).toMatchObject({ rowsAffected: 0 });
  expect(await run({ query: deleteItem, queryParams: [1] })).toMatchObject({ rowsAffected: 1 });
  expect(await run({ query: deleteItem, queryParams: [1] })).toMatchObject({ rowsAffected: 0 });

  const { rows, rowsAffected } = await run({ query: selectItems });
  const created = { created_on_utc: time, updated_on_utc: null };
  expect(rows).toEqual([
    { voucher_guid: 'b', cyclecount_row_id: 5, facility_sku_row_id: 5, ...created },
    { voucher_guid: 'c', cyclecount_row_id: 6, facility_sku_row_id: 6, ...created },
  ]);
  expect(rowsAffected).toBe(0);
  expect(await run({ query: deleteItems })).toMatchObject({ rowsAffected: 2 });
});

test('one statement resets many items and leaves the others', async () => {
  const guids = Array.from({ length: 3000 }, (_, index) => `guid-${index}`);
  await run(insertItems(guids, 1, time));
  const later = '2026-12-26 10:00:00.000';
  const rowIds = guids.map((_, index) => index + 1).slice(1);
  expect(await run(resetItems(rowIds, later))).toMatchObject({ rowsAffected: 2999 });

  const { rows } = await run({ query: selectWholeItems });
  expect(rows[0]).toMatchObject({ row_id: 1, voucher_guid: 'guid-0', updated_on_utc: null });
  expect(rows[2999]).toEqual({
    row_id: 3000,
    voucher_guid: '',
    cyclecount_row_id: 0,
    facility_sku_row_id: 0,
    created_on_utc: time,
    updated_on_utc: later,
  });
});

test('a statement on a missing table fails with the reason', async () => {
  await run({ query: dropItems });
  await expect(run({ query: selectItems })).rejects.toThrow('no such table');
});
