/*
 * Decides which backend operation changes or lists the lines of each document type, and with which
 * fields. A table maps the type to its calls; the exported functions find the row by `voucherType`
 * and hand the call to `requestOf`, which fills the listed fields from the target. Values given by
 * the function win over the call's own `values`, and those win over the usual ones. Calls are
 * shared between rows and places, so variants are made as copies, by spreading or with `without`,
 * and never by changing a call in place.
 */
import { type DocumentTable, rowOf } from '@/core/constants/documentTable';
import { EnumTypes } from '@/core/constants/enums';
import type { VoucherDocument } from '../documents/header';
import { isShipmentOfPack } from '../documentTypes';
import { type Call, type Field, requestOf, type Target, without } from './bodies';
import { type Grouping, groupings } from './groupings';

/** The ways to list and change the lines of one document type. */
type LineOperations = {
  /** For lines that can be listed by box or location. */
  groups:
    | undefined
    | {
        /**
         * Also the key into `groupings`, from which `groupOperations` takes the matching settings.
         */
        by: Grouping;
        /**
         * Operation that `loadGroups` posts to list the boxes or locations.
         */
        list: string;
        /**
         * Operation that `loadLines` posts once a box or location is chosen; without a choice it
         * loads all lines through a general operation.
         */
        lines: string;
        /** Looks up a scanned box or location. */
        find: Record<ScanPlace, Call>;
      };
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
export type ScanPlace = 'field' | 'camera';

/**
 * Many document types share this operation and differ only in their fields, whose order here is
 * their order in the body.
 */
const upsert = (...fields: Field[]): Call => ({ operation: 'voucher_item_insert__update', fields });
/**
 * Every scanned code counts as one unit, so a code scanned twice becomes two entries of 1.
 */
const oneUnit = () => ({ Quantity: 1 });

/**
 * Both places start out equal. A row that needs a difference replaces one of them, as the pack
 * does for its camera.
 */
function lookUp(operation: string, ...fields: Field[]): Record<ScanPlace, Call> {
  return { field: { operation, fields }, camera: { operation, fields } };
}

const packBox = lookUp('packing_boxes_info', 'search_text', 'origin_facility_id', 'guid_id');

/**
 * `facilitybox_id` is the chosen box's id. With no box chosen it is undefined and so missing from
 * the JSON.
 */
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

/**
 * Sent in three forms: complete from the field, without `voucher_type` from the camera, and with
 * `voucher_type` moved to the end for a quantity.
 */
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
  // Sends `is_item_level` as the number 0 where the usual value is `false`. With the header's flag
  // at 1 the chosen location goes along, or no `location_id` if none is chosen; with any other
  // flag it is 0, whatever is chosen.
  values: ({ header, chosen }) => ({
    is_item_level: 0,
    location_id: header.is_facility_location === 1 ? chosen?.location_id : 0,
  }),
};

/**
 * `location_id` is the usual value, the chosen location's id. Unlike a pick, a putaway has no
 * fallback to 0: without a choice the field is left out.
 */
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

/**
 * Kept apart from `saleItem` because a quantity request puts `destination_pincode` between the two
 * groups.
 */
const saleTerms: Field[] = ['voucher_type', 'brand_id', 'source_pincode', 'partner_id', 'tax_type'];
const saleItem: Field[] = [
  'search_text',
  'is_single_tax',
  'voucher_row_id',
  'origin_facility_id',
  'is_inventory_check',
];
/**
 * Sent with scans only; the quantity request of a sale order leaves the margins out.
 */
const margins: Field[] = ['marginid', 'partnergroupmarginid', 'facilitymarginid', 'productmarginid', 'batchmarginid'];
const saleOrder: Call = {
  ...upsert(...saleTerms, ...saleItem, ...margins, 'guid', 'is_item_level', 'quantity'),
  // Applies to scans. The quantity request is built by its own `upsert` without `values`, so it
  // sends `false` instead of 0.
  values: () => ({ is_item_level: 0 }),
};

/**
 * Names the destination warehouse, where the other scan calls that name a warehouse use the
 * origin.
 */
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
/**
 * Only scans send the warehouse; the quantity request of a cycle count uses `indent` itself.
 */
const audit = upsert(...indent.fields, 'origin_facility_id');

/**
 * An undefined row makes `takesScans` false and every request function return undefined.
 */
const lineOperations: DocumentTable<LineOperations | undefined> = {
  voucher_pack: {
    groups: {
      by: 'box',
      list: 'bring_packed_boxes',
      lines: 'Load_Pack_Items_By_Box_Id',
      find: { ...packBox, camera: without(packBox.camera, 'guid_id') },
    },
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
      // Each entry repeats the chosen box's code, as this body has no box field of its own.
      // Without a chosen box, `BoxCode` is left out.
      line: ({ chosen }) => ({ Quantity: 1, BoxCode: chosen?.box_code }),
    },
  },
  voucher_shipment: {
    groups: {
      by: 'box',
      list: 'bring_packed_boxes',
      lines: 'Load_Ship_Items_By_Box_Id',
      find: lookUp('PackBoxToShipItems', 'reference_type', 'guid_id', 'search_text', 'origin_facility_id'),
    },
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
  voucher_pick: {
    groups: {
      by: 'location',
      list: 'pick_list_locations',
      lines: 'Load_Pick_Items_By_Location_Id',
      find: lookUp('pick_location_info', 'search_text', 'facility_id'),
    },
    field: pick,
    camera: {
      ...pick,
      // Replaces the `values` of `pick` instead of adding to them, so `is_item_level` has to be
      // repeated. The flag follows the choice, not the header: location 80 gives flag 1 with
      // `location_id` 80, and no choice gives flag 0 with no `location_id`.
      values: ({ chosen }) => ({ is_item_level: 0, is_facility_location: chosen?.location_id ? 1 : 0 }),
    },
    quantity: { ...pick, operation: 'update_pick_list_item_by_id' },
  },
  voucher_putaway: {
    groups: {
      by: 'location',
      list: 'Bring_putaway_list_locations',
      lines: 'Load_PutAway_Items_By_Location_Id',
      find: lookUp('Bring_putaway_location_info', 'search_text', 'facility_id', 'guid_id'),
    },
    field: putaway,
    camera: without(putaway, 'voucher_type'),
    quantity: without(putaway, 'voucher_type'),
  },
  voucher_sales_order: {
    groups: undefined,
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
  voucher_GRN: {
    groups: undefined,
    field: receipt,
    camera: receipt,
    quantity: receipt,
    bulk: {
      operation: 'update_GRN_item_bulk_by_csv',
      fields: ['OrderId', 'FacilityId', 'is_item_level', 'is_single_tax', 'ExcelProducts'],
      line: () => ({ InvoiceQuantity: 1, ReceivedQuantity: 1 }),
    },
  },
  voucher_purchase_order: {
    groups: undefined,
    field: purchaseOrder,
    camera: without(purchaseOrder, 'reference_type'),
    quantity: without(purchaseOrder, 'reference_type'),
    bulk: { operation: 'update_POItems_bulk_by_csv', fields: ['OrderId', 'ExcelProducts', 'tax_type'], line: oneUnit },
  },
  voucher_purchase_indent: {
    groups: undefined,
    field: indent,
    camera: without(indent, 'voucher_type'),
    quantity: indent,
    bulk: { operation: 'update_purchase_indent_item_bulk_by_csv', fields: ['OrderId', 'ExcelProducts'], line: oneUnit },
  },
  voucher_cycle_count: { groups: undefined, field: audit, camera: audit, quantity: indent },
  // The lines of these can only be removed.
  voucher_lead: undefined,
  voucher_purchase_invoice: undefined,
  voucher_outward_QC: undefined,
  voucher_sales_invoice: undefined,
  voucher_cir: undefined,
  voucher_rtv: undefined,
  voucher_sto: undefined,
  voucher_inward_QC: undefined,
  voucher_gate_entry: undefined,
  voucher_credit_note: undefined,
  voucher_debit_note: undefined,
  voucher_asn: undefined,
  plm_job_order: undefined,
  plm_production_order: undefined,
};

const operationsOf = (voucherType: number) => rowOf(lineOperations, voucherType);

export const takesScans = (voucherType: number) => operationsOf(voucherType) !== undefined;

/** The grouping that a document type can have, with that type's operations. */
export function groupOperations(voucherType: number) {
  // Goes by type alone. Whether a particular shipment has boxes is settled in `groupingOf`, which
  // needs the header.
  const groups = operationsOf(voucherType)?.groups;
  return groups && { ...groups, settings: groupings[groups.by] };
}

/** A shipment has boxes only when it ships those of a pack. */
export function groupingOf(voucherType: number, header: VoucherDocument): Grouping | undefined {
  const isShipment = voucherType === EnumTypes.VOUCHER_TYPE.voucher_shipment;
  // Both conditions must hold: a shipment of a pack without `is_ship_box` has no grouping either.
  if (isShipment && !(isShipmentOfPack(voucherType, header) && header.is_ship_box)) return undefined;
  return operationsOf(voucherType)?.groups?.by;
}

// Each of these is undefined for a type without such an operation.

export function scanRequest(target: Target, place: ScanPlace, code: string) {
  // `place` is used as the key of the row, so the names in `ScanPlace` must match the `field` and
  // `camera` properties.
  const call = operationsOf(target.voucherType)?.[place];
  return call && requestOf(call, target, { search_text: code });
}

/**
 * Appends the line's id and the quantity to the call's fields, so the quantity given replaces the
 * usual 1. No code is given, which leaves `search_text` empty. A null quantity is sent as null,
 * not left out.
 */
export function quantityRequest(target: Target, lineId: number, quantity: number | null) {
  const call = operationsOf(target.voucherType)?.quantity;
  if (!call) return undefined;
  const fields: Field[] = [...call.fields, 'item_row_id', 'quantity'];
  return requestOf({ ...call, fields }, target, { item_row_id: lineId, quantity });
}

export function bulkRequest(target: Target, codes: readonly string[]) {
  const call = operationsOf(target.voucherType)?.bulk;
  if (!call) return undefined;
  const lines = codes.map((SKU) => ({ SKU, ...call.line(target) }));
  // The list is offered under both names, and `requestOf` keeps the one in the call's fields:
  // `PackProducts` for a pack, `ExcelProducts` for the others. An empty `codes` still gives a
  // request, with an empty list.
  return requestOf(call, target, { PackProducts: lines, ExcelProducts: lines });
}
