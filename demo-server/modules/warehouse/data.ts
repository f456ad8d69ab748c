import { EnumTypes } from '../../../src/core/constants/enums';
import { moduleData, type TenantScope } from '../../server/module';
import type { BackendRequest } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import type { Sku } from '../catalogue/products';
import { seedDocuments } from './seed';

const { VOUCHER_TYPE, VOUCHER_STATUS_TYPE } = EnumTypes;

export type Box = { box_id: number; box_code: string };

export type StorageLocation = { location_id: number; location_name: string; location_code: string };

export type Line = {
  /** Unique across all documents. */
  row_id: number;
  sku: Sku;
  ordered: number;
  /** Picked, packed, shipped, received or counted. */
  done: number;
  /** The agreed price of one unit before tax, where it isn't the usual one for the document's type. */
  price?: number;
  box?: Box;
  location?: StorageLocation;
};

/** The fields that an editor saves, under the backend's keys. Names and pincodes are looked up when it is loaded. */
export type Header = {
  guid_id: string;
  row_id: number;
  voucher_number: string;
  voucher_type: number;
  voucher_status: number;
  voucher_reference_type: number;
  [key: string]: unknown;
};

export type WarehouseDocument = {
  header: Header;
  createdAt: string;
  createdBy: string;
  /** The documents that it was made from. */
  sources: WarehouseDocument[];
  lines: Line[];
  boxes: Box[];
  locations: StorageLocation[];
};

export type NewDocument = Partial<Omit<WarehouseDocument, 'header'>> & {
  header: Partial<Header> & { voucher_type: number };
};

/** The types that the warehouse keeps, with the prefixes of their numbers. */
export const numberPrefixes = new Map<number, string>([
  [VOUCHER_TYPE.voucher_purchase_order, 'PO'],
  [VOUCHER_TYPE.voucher_GRN, 'GRN'],
  [VOUCHER_TYPE.voucher_purchase_indent, 'IND'],
  [VOUCHER_TYPE.voucher_purchase_invoice, 'PI'],
  [VOUCHER_TYPE.voucher_putaway, 'PUT'],
  [VOUCHER_TYPE.voucher_sales_order, 'SO'],
  [VOUCHER_TYPE.voucher_pick, 'PICK'],
  [VOUCHER_TYPE.voucher_pack, 'PACK'],
  [VOUCHER_TYPE.voucher_shipment, 'SHIP'],
  [VOUCHER_TYPE.voucher_cir, 'CIR'],
  [VOUCHER_TYPE.voucher_rtv, 'RTV'],
  [VOUCHER_TYPE.voucher_sto, 'STO'],
  [VOUCHER_TYPE.voucher_credit_note, 'CN'],
  [VOUCHER_TYPE.voucher_debit_note, 'DN'],
  [VOUCHER_TYPE.voucher_cycle_count, 'CC'],
]);

function createWarehouse(newGuid: () => string) {
  const documents: WarehouseDocument[] = [];
  let lineId = 70_000;

  const ofType = (type: number) => documents.filter(({ header }) => header.voucher_type === type);
  /** Doesn't use the number up. */
  const nextNumber = (type: number) =>
    `${numberPrefixes.get(type) ?? refuse('There is no such document type')}-${1001 + ofType(type).length}`;

  return {
    documents,
    ofType,
    nextNumber,
    /** Every warehouse has the same locations. */
    locations: ['A', 'B'].flatMap((aisle, row) =>
      [1, 2].map(
        (rack): StorageLocation => ({
          location_id: 801 + row * 2 + rack - 1,
          location_name: `Aisle ${aisle}, rack ${rack}`,
          location_code: `${aisle}-0${rack}`,
        }),
      ),
    ),
    /** Numbers and stores a document; it is pending unless its header says otherwise. */
    addDocument({ header, ...parts }: NewDocument) {
      const document: WarehouseDocument = {
        createdAt: timeStamp(),
        createdBy: '',
        sources: [],
        lines: [],
        boxes: [],
        locations: [],
        ...parts,
        header: {
          voucher_status: VOUCHER_STATUS_TYPE.Pending,
          voucher_reference_type: 0,
          ...header,
          guid_id: newGuid(),
          row_id: 9001 + documents.length,
          voucher_number: nextNumber(header.voucher_type),
        },
      };
      documents.push(document);
      return document;
    },
    addLine(document: WarehouseDocument, values: Omit<Line, 'row_id'>) {
      const line = { ...values, row_id: ++lineId };
      document.lines.push(line);
      return line;
    },
  };
}

export type Warehouse = ReturnType<typeof createWarehouse>;

export const warehouseOf = moduleData(60, (random, scope) => {
  const warehouse = createWarehouse(random.guid);
  seedDocuments(warehouse, random, scope);
  return warehouse;
});

/** Finds a document by its guid, row id or number. */
export const findDocument = (scope: TenantScope, key: string | number) =>
  warehouseOf(scope).documents.find(({ header }) =>
    [header.guid_id, header.row_id, header.voucher_number].includes(key),
  ) ?? refuse('There is no such document');

/** The document that a request names by its `voucher_type` and a guid. */
export function requestedDocument(request: BackendRequest, guidKey = 'guid') {
  const document = findDocument(request, request.text(guidKey));
  return document.header.voucher_type === request.voucherType ? document : refuse('There is no such document');
}
