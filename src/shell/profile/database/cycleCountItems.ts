import { readDate } from '@/core/values/dates';

/** Statements on the items of a stock cycle count that the device keeps. */

export const createItems =
  'CREATE TABLE IF NOT EXISTS cycle_count_item (row_id INTEGER NOT NULL PRIMARY KEY AUTOINCREMENT UNIQUE,voucher_guid TEXT,cyclecount_row_id INTEGER,facility_sku_row_id INTEGER,created_on_utc TEXT,updated_on_utc TEXT)';
export const selectItems =
  'SELECT voucher_guid,cyclecount_row_id,facility_sku_row_id,created_on_utc,updated_on_utc FROM cycle_count_item';
export const selectWholeItems = 'SELECT * FROM cycle_count_item';
export const deleteItem = 'DELETE FROM cycle_count_item WHERE row_id=?';
export const deleteItems = 'DELETE FROM cycle_count_item';
export const dropItems = 'DROP TABLE IF EXISTS cycle_count_item';
export const updateItem =
  'UPDATE cycle_count_item set voucher_guid=?,cyclecount_row_id=?,facility_sku_row_id=?,updated_on_utc=? where row_id=?';

/** One row for each GUID, numbered from `firstNumber` in both id columns. */
export function insertItems(guids: string[], firstNumber: number, time = sqlTime()) {
  const groups = guids.map(() => '(?,?,?,?)').join(',');
  return {
    query: `INSERT INTO cycle_count_item (voucher_guid,cyclecount_row_id,facility_sku_row_id,created_on_utc) VALUES${groups}`,
    queryParams: guids.flatMap((guid, index) => [guid, firstNumber + index, firstNumber + index, time]),
  };
}

/** Empties the given rows in one statement. */
export function resetItems(rowIds: number[], time = sqlTime()) {
  const values = rowIds.map((rowId) => `('',0,0,?1,${Number(rowId)})`).join(',');
  return {
    query: `WITH cci_temp(voucher_guid,cyclecount_row_id,facility_sku_row_id,updated_on_utc,row_id) AS (VALUES${values})
      UPDATE cycle_count_item SET
        voucher_guid=cci_temp.voucher_guid,
        cyclecount_row_id=cci_temp.cyclecount_row_id,
        facility_sku_row_id=cci_temp.facility_sku_row_id,
        updated_on_utc=cci_temp.updated_on_utc
      FROM cci_temp WHERE cycle_count_item.row_id=cci_temp.row_id`,
    queryParams: [time],
  };
}

/** The device's local time as SQLite writes it. */
export const sqlTime = (time: Date = new Date()) => readDate(time).format('YYYY-MM-DD HH:mm:ss.SSS');
