/*
 * Keeps what differs between boxes and storage locations in one table, so that the loading code
 * needs no branches of its own. `groupOperations` attaches the matching row as `settings`.
 * `loadGroups` then posts `listBody` and parses the answer with `readList`, and `loadLines` passes
 * the chosen group to `linesBody` to get a page of its lines.
 */
import type { Reader } from '@/core/backend/requests';
import { asPage, bareList, listUnder, type PageOf, pageFailure } from '@/core/backend/responses';
import { dataOr, isSuccess } from '@/core/backend/result';
import type * as s from '@/core/values/shape';
import type { VoucherListRow } from '../documents/listRow';
import { type Group, voucherBox, voucherLocation } from './records';

export type Grouping = 'box' | 'location';

/** Names a document in the requests for its lists. */
export type DocumentIds = Partial<Pick<VoucherListRow, 'guid_id' | 'row_id'>> & {
  voucher_type: number;
  reference_type?: number | null;
};

type GroupingSettings = {
  idField: 'box_id' | 'location_id';
  titleOf: (group: Group) => string;
  labels: { tab: string; banner: string };
  shape: s.Shape<Group>;
  listBody: (ids: DocumentIds) => object;
  readList: Reader<PageOf<Group>>;
  linesBody: (ids: DocumentIds, group: Group, page: number, size: number) => object;
};

/** Everything in which boxes and storage locations differ. */
export const groupings: Record<Grouping, GroupingSettings> = {
  box: {
    idField: 'box_id',
    titleOf: ({ box_code = '' }) => box_code,
    labels: { tab: 'Boxes', banner: 'Selected Box:' },
    shape: voucherBox,
    listBody: ({ guid_id, voucher_type, reference_type }) => ({ guid_id, voucher_type, reference_type }),
    readList: (result) => asPage(listUnder('Boxes', voucherBox)(result)),
    linesBody: ({ voucher_type, row_id, reference_type }, { box_id }, page_number, page_limit) => ({
      Box_id: box_id,
      voucher_type,
      row_id,
      page_number,
      page_limit,
      reference_type,
    }),
  },
  location: {
    idField: 'location_id',
    // The defaults keep the word "undefined" out of the title: name `Top` with code `T` gives
    // `Top(T)`, and a location with neither gives `()`.
    titleOf: ({ location_name = '', location_code = '' }) => `${location_name}(${location_code})`,
    labels: { tab: 'Locations', banner: 'Selected Loc:' },
    shape: voucherLocation,
    listBody: ({ guid_id }) => ({ guid_id }),
    // The list comes bare or under `Data`. Any other response counts as no locations.
    readList(result) {
      // This test has to come first. Further down, `dataOr` turns every failed read into an empty
      // list, so a lost response would look like a document without locations.
      if (!isSuccess(result) && result.cause === 'lost') return pageFailure(result);
      const read = Array.isArray(result.Response) ? bareList(voucherLocation) : listUnder('Data', voucherLocation);
      const rows = dataOr(read(result), []);
      // The request carries no page, so the rows read are the whole list and their count is the
      // total.
      return { rows, total: rows.length };
    },
    linesBody: ({ voucher_type, row_id }, { location_id }, page_number, page_limit) => ({
      location_id,
      voucher_type,
      row_id,
      page_limit,
      page_number,
    }),
  },
};
