import type { Reader } from '@/core/backend/requests';
import { asPage, bareList, listUnder, type PageOf, pageFailure } from '@/core/backend/responses';
import { dataOr, isSuccess } from '@/core/backend/result';
import { EnumTypes } from '@/core/constants/enums';
import type * as s from '@/core/values/shape';
import type { VoucherListRow } from '../documents/listRow';
import type { Grouping } from '../documentTypes';
import { type Call, type Field, without } from './bodies';
import type { ScanSource } from './lineOperations';
import { type Group, voucherBox, voucherLocation } from './records';

const { VOUCHER_TYPE } = EnumTypes;

/** Names a document in the requests for its lists. */
export type DocumentIds = Partial<Pick<VoucherListRow, 'guid_id' | 'row_id'>> & {
  voucher_type: number;
  reference_type?: number | null;
};

type Operations = { list: string; lines: string; find: Record<ScanSource, Call> };

type GroupingSettings = {
  idField: 'box_id' | 'location_id';
  titleOf: (group: Group) => string;
  labels: { tab: string; banner: string };
  shape: s.Shape<Group>;
  listBody: (ids: DocumentIds) => object;
  readList: Reader<PageOf<Group>>;
  linesBody: (ids: DocumentIds, group: Group, page: number, size: number) => object;
  /** By document type. */
  operations: Record<number, Operations>;
};

function lookUp(operation: string, ...fields: Field[]): Operations['find'] {
  return { field: { operation, fields }, camera: { operation, fields } };
}

const packBox = lookUp('packing_boxes_info', 'search_text', 'origin_facility_id', 'guid_id');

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
    operations: {
      [VOUCHER_TYPE.voucher_pack]: {
        list: 'bring_packed_boxes',
        lines: 'Load_Pack_Items_By_Box_Id',
        find: { ...packBox, camera: without(packBox.camera, 'guid_id') },
      },
      [VOUCHER_TYPE.voucher_shipment]: {
        list: 'bring_packed_boxes',
        lines: 'Load_Ship_Items_By_Box_Id',
        find: lookUp('PackBoxToShipItems', 'reference_type', 'guid_id', 'search_text', 'origin_facility_id'),
      },
    },
  },
  location: {
    idField: 'location_id',
    titleOf: ({ location_name = '', location_code = '' }) => `${location_name}(${location_code})`,
    labels: { tab: 'Locations', banner: 'Selected Loc:' },
    shape: voucherLocation,
    listBody: ({ guid_id }) => ({ guid_id }),
    // The list comes bare or under `Data`. Any other response counts as no locations.
    readList(result) {
      if (!isSuccess(result) && result.cause === 'lost') return pageFailure(result);
      const read = Array.isArray(result.Response) ? bareList(voucherLocation) : listUnder('Data', voucherLocation);
      const rows = dataOr(read(result), []);
      return { rows, total: rows.length };
    },
    linesBody: ({ voucher_type, row_id }, { location_id }, page_number, page_limit) => ({
      location_id,
      voucher_type,
      row_id,
      page_limit,
      page_number,
    }),
    operations: {
      [VOUCHER_TYPE.voucher_pick]: {
        list: 'pick_list_locations',
        lines: 'Load_Pick_Items_By_Location_Id',
        find: lookUp('pick_location_info', 'search_text', 'facility_id'),
      },
      [VOUCHER_TYPE.voucher_putaway]: {
        list: 'Bring_putaway_list_locations',
        lines: 'Load_PutAway_Items_By_Location_Id',
        find: lookUp('Bring_putaway_location_info', 'search_text', 'facility_id', 'guid_id'),
      },
    },
  },
};

/** The grouping that a document type can have, with that type's operations. */
export function groupOperations(voucherType: number) {
  for (const settings of Object.values(groupings)) {
    const operations = settings.operations[voucherType];
    if (operations) return { settings, ...operations };
  }
  return undefined;
}
