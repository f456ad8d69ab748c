import { getNewGuidF, guidsIn } from '@/core/files/uploads';
import {
  deleteItem,
  deleteItems,
  dropItems,
  insertItems,
  resetItems,
  selectItems,
  selectWholeItems,
  sqlTime,
  updateItem,
} from './cycleCountItems';
import { SQLiteHelper } from './database';

const { createTableF, transactionF } = SQLiteHelper;

const sampleGuid = '7b0e4c52-3f1d-4a86-9c27-5d8e1f60a3b4';

/** One statement each, by the title of its button. */
export const databaseTrials = {
  'Table Insert': () => createTableF('cycleCount'),
  'Row Insert': () => insert(1),
  'Row Insert Bulk': () => insert(10),
  'Row Update': () => transactionF({ query: updateItem, queryParams: [sampleGuid, 2, 2, sqlTime(), 6] }),
  'Row Update Bulk': resetAll,
  'Row Get': () => transactionF({ query: selectItems }),
  'Row Get All Columns': () => transactionF({ query: selectWholeItems }),
  'Row Delete': () => transactionF({ query: deleteItem, queryParams: [1] }),
  'All Rows Delete': () => transactionF({ query: deleteItems }),
  'Table Delete': () => transactionF({ query: dropItems }),
};

/** Numbers the rows inserted since the app started. */
let nextNumber = 1;

async function insert(count: number) {
  const guids = guidsIn(await getNewGuidF(count));
  if (guids.length !== count) throw new Error(`${guids.length} GUIDs instead of ${count}`);
  const result = await transactionF(insertItems(guids, nextNumber));
  nextNumber += count;
  return result;
}

async function resetAll() {
  const { rows } = await transactionF({ query: selectWholeItems });
  return rows.length > 0 ? transactionF(resetItems(rows.map((row) => Number(row.row_id)))) : undefined;
}
