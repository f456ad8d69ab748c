import { EnumTypes } from '@/core/constants/enums';
import { type Call, type Field, requestOf, type Target, without } from './bodies';

const { VOUCHER_TYPE } = EnumTypes;

/** The ways to change the lines of one document type. */
type LineOperations = {
  /** Adds one unit, from the item screen's field. */
  field: Call;
  /** Adds one unit, from the scan screen. */
  camera: Call;
  /** Sets a line's quantity; the line's id and the quantity follow its fields. */
  quantity: Call;
  /** Adds a list of codes. `line` is what each entry holds besides its `SKU`. */
  bulk?: Call & { line: (target: Target) => object };
};

/** Where a code was scanned. The backend gets slightly different bodies from each. */
export type ScanSource = 'field' | 'camera';

const upsert = (...fields: Field[]): Call => ({ operation: 'voucher_item_insert__update', fields });
const oneUnit = () => ({ Quantity: 1 });

const pack: Call = {
  operation: 'update_pack_item_by_scan',
  fields: [
    'voucher_row_id',
    'guid',
    'voucher_type',
    'reference_type',
    'is_single_tax',
    'is_item_level',
    'search_text',
    'origin_facility_id',
    'facilitybox_id',
  ],
};

const shipment = upsert(
  'partner_id',
  'source_pincode',
  'reference_type',
  'voucher_type',
  'is_item_level',
  'voucher_row_id',
  'guid',
  'search_text',
  'origin_facility_id',
  'tax_type',
);

const pick: Call = {
  operation: 'update_pick_item_by_scan',
  fields: [
    'search_text',
    'voucher_row_id',
    'is_facility_location',
    'is_item_level',
    'origin_facility_id',
    'reference_type',
    'is_single_tax',
    'location_id',
  ],
  values: ({ header, chosen }) => ({
    is_item_level: 0,
    location_id: header.is_facility_location === 1 ? chosen?.location_id : 0,
  }),
};

const putaway: Call = {
  operation: 'update_putaway_item_by_scan',
  fields: [
    'reference_type',
    'voucher_type',
    'location_id',
    'voucher_row_id',
    'is_item_level',
    'search_text',
    'origin_facility_id',
  ],
};

const saleTerms: Field[] = ['voucher_type', 'brand_id', 'source_pincode', 'partner_id', 'tax_type'];
const saleItem: Field[] = [
  'search_text',
  'is_single_tax',
  'voucher_row_id',
  'origin_facility_id',
  'is_inventory_check',
];
const margins: Field[] = ['marginid', 'partnergroupmarginid', 'facilitymarginid', 'productmarginid', 'batchmarginid'];
const saleOrder: Call = {
  ...upsert(...saleTerms, ...saleItem, ...margins, 'guid', 'is_item_level', 'quantity'),
  values: () => ({ is_item_level: 0 }),
};

const receipt = upsert(
  'reference_type',
  'voucher_type',
  'is_batch_wise',
  'voucher_row_id',
  'search_text',
  'destination_facility_id',
  'is_single_tax',
);

const purchaseOrder = upsert(
  'partner_id',
  'search_text',
  'voucher_row_id',
  'is_item_level',
  'voucher_type',
  'reference_type',
  'guid',
);

const indent = upsert('search_text', 'voucher_row_id', 'reference_type', 'voucher_type', 'guid');
const audit = upsert(...indent.fields, 'origin_facility_id');

/** The lines of any other type can only be removed. */
const lineOperations: Record<number, LineOperations> = {
  [VOUCHER_TYPE.voucher_pack]: {
    field: pack,
    camera: pack,
    quantity: { ...pack, operation: 'update_pack_item_by_item_id' },
    bulk: {
      operation: 'update_pack_item_csv',
      fields: [
        'FromFacilityId',
        'OrderId',
        'voucher_type',
        'reference_type',
        'is_single_tax',
        'is_item_level',
        'PackProducts',
      ],
      line: ({ chosen }) => ({ Quantity: 1, BoxCode: chosen?.box_code }),
    },
  },
  [VOUCHER_TYPE.voucher_shipment]: {
    field: shipment,
    camera: without(shipment, 'voucher_type'),
    quantity: upsert(...without(shipment, 'voucher_type').fields, 'voucher_type'),
    bulk: {
      // The pack's operation, with other fields.
      operation: 'update_pack_item_csv',
      fields: [
        'voucher_reference_type',
        'facility_id',
        'orderid',
        'sourcepincode',
        'tax_type',
        'partner_id',
        'ExcelProducts',
      ],
      line: () => ({ Orderquantity: 1, ShippedQuantity: 1 }),
    },
  },
  [VOUCHER_TYPE.voucher_pick]: {
    field: pick,
    camera: {
      ...pick,
      values: ({ chosen }) => ({ is_item_level: 0, is_facility_location: chosen?.location_id ? 1 : 0 }),
    },
    quantity: { ...pick, operation: 'update_pick_list_item_by_id' },
  },
  [VOUCHER_TYPE.voucher_putaway]: {
    field: putaway,
    camera: without(putaway, 'voucher_type'),
    quantity: without(putaway, 'voucher_type'),
  },
  [VOUCHER_TYPE.voucher_sales_order]: {
    field: saleOrder,
    camera: saleOrder,
    quantity: upsert(...saleTerms, 'destination_pincode', ...saleItem, 'guid', 'is_item_level'),
    bulk: {
      operation: 'voucher_so_items_insert_or_update_bulk_csv',
      fields: [
        'ExcelProducts',
        'sourcepincode',
        'order_id',
        'tax_type',
        'supplierid',
        'facility_id',
        'voucher_type',
        'reference_type',
        'is_single_tax',
        'is_inventory_check',
        'FromMobile',
      ],
      line: oneUnit,
    },
  },
  [VOUCHER_TYPE.voucher_GRN]: {
    field: receipt,
    camera: receipt,
    quantity: receipt,
    bulk: {
      operation: 'update_GRN_item_bulk_by_csv',
      fields: ['OrderId', 'FacilityId', 'is_item_level', 'is_single_tax', 'ExcelProducts'],
      line: () => ({ InvoiceQuantity: 1, ReceivedQuantity: 1 }),
    },
  },
  [VOUCHER_TYPE.voucher_purchase_order]: {
    field: purchaseOrder,
    camera: without(purchaseOrder, 'reference_type'),
    quantity: without(purchaseOrder, 'reference_type'),
    bulk: { operation: 'update_POItems_bulk_by_csv', fields: ['OrderId', 'ExcelProducts', 'tax_type'], line: oneUnit },
  },
  [VOUCHER_TYPE.voucher_purchase_indent]: {
    field: indent,
    camera: without(indent, 'voucher_type'),
    quantity: indent,
    bulk: { operation: 'update_purchase_indent_item_bulk_by_csv', fields: ['OrderId', 'ExcelProducts'], line: oneUnit },
  },
  [VOUCHER_TYPE.voucher_cycle_count]: { field: audit, camera: audit, quantity: indent },
};

export const takesScans = (voucherType: number) => voucherType in lineOperations;

// Each of these is undefined for a type without such an operation.

export function scanRequest(target: Target, source: ScanSource, code: string) {
  const call = lineOperations[target.voucherType]?.[source];
  return call && requestOf(call, target, { search_text: code });
}

export function quantityRequest(target: Target, lineId: number, quantity: number | null) {
  const call = lineOperations[target.voucherType]?.quantity;
  if (!call) return undefined;
  const fields: Field[] = [...call.fields, 'item_row_id', 'quantity'];
  return requestOf({ ...call, fields }, target, { item_row_id: lineId, quantity });
}

export function bulkRequest(target: Target, codes: readonly string[]) {
  const call = lineOperations[target.voucherType]?.bulk;
  if (!call) return undefined;
  const lines = codes.map((SKU) => ({ SKU, ...call.line(target) }));
  return requestOf(call, target, { PackProducts: lines, ExcelProducts: lines });
}
