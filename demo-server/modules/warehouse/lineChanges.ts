/*
 * Changes the lines of a document by scan, by typed quantity, by uploaded list or by removal.
 * `changeLine` and `addList` find the document, pass it through `editable`, and then set a
 * quantity or let `addUnit` place one more unit. Which field is counted and whether there is a
 * limit depend on the document's type and sources, so these rules sit in `countedField` and
 * `limitOf` and are shared by the scan and quantity paths.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { byId } from '../../server/lists';
import type { BackendRequest, Operation, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { findSku } from '../catalogue/products';
import { findDocument, type Line, type WarehouseDocument, warehouseOf } from './data';
import { boxes } from './lineLists';

const { VOUCHER_TYPE, VOUCHER_STATUS_TYPE } = EnumTypes;

type Place = Pick<Line, 'box' | 'location'>;

const isOneOf = ({ header }: WarehouseDocument, ...types: number[]) => types.includes(header.voucher_type);

/** Orders and returns count what is ordered, all other types what is done. */
export const countedField = (document: WarehouseDocument) =>
  isOneOf(document, VOUCHER_TYPE.voucher_purchase_order, VOUCHER_TYPE.voucher_sales_order, VOUCHER_TYPE.voucher_rtv)
    ? 'ordered'
    : 'done';

/** A document that works off another takes neither other items nor more than was ordered. */
const isLimited = (document: WarehouseDocument) => countedField(document) === 'done' && document.sources.length > 0;

/**
 * Infinity lets callers compare without a special case for documents that have no limit.
 */
const limitOf = (document: WarehouseDocument, line: Line) =>
  isLimited(document) && !document.header.allow_excess ? line.ordered : Number.POSITIVE_INFINITY;

/** Lines can change until the document has been decided on. */
function editable(document: WarehouseDocument) {
  // Returns the document itself, so that a caller can wrap its look-up in this check.
  const { voucher_status, voucher_number } = document.header;
  const isOpen =
    voucher_status === VOUCHER_STATUS_TYPE.Pending || voucher_status === VOUCHER_STATUS_TYPE.SendForApproval;
  return isOpen ? document : refuse(`${voucher_number} is no longer pending`);
}

/**
 * Looks for an open line at the chosen place, then for one elsewhere whose rest can move, and on a
 * document without a limit starts a new line. The unit is counted once a line is settled.
 */
function addUnit(request: BackendRequest, document: WarehouseDocument, code: string, place: Place) {
  const sku = findSku(request, code) ?? refuse(`There is no item ${code}`);
  const { box, location } = place;
  // A place that isn't given matches any line. Boxes are compared by id but locations by identity,
  // so a location must come from the warehouse's own list.
  const isThere = (line: Line) =>
    (!box || line.box?.box_id === box.box_id) && (!location || line.location === location);
  const ofSku = document.lines.filter((line) => line.sku === sku);
  const open = ofSku.filter((line) => line.done < limitOf(document, line));
  const addLine = (ordered: number) => warehouseOf(request).addLine(document, { sku, ordered, done: 0, ...place });

  /** What is still to do on a line elsewhere moves to the chosen box or location. */
  function moveRest() {
    const from =
      open[0] ??
      refuse(`${sku.code} is ${ofSku.length > 0 ? 'already complete' : `not on ${document.header.voucher_number}`}`);
    // Nothing has been done on this line yet, so it can move whole instead of being split.
    if (from.done === 0) return Object.assign(from, place);
    // With 10 ordered and 4 done, the old line shrinks to 4 and a new one takes 6, keeping the
    // total at 10. Where excess is allowed, done may be above ordered; the rest is then 0 and the
    // old line keeps its quantity.
    const rest = Math.max(from.ordered - from.done, 0);
    from.ordered -= rest;
    return addLine(rest);
  }

  const line = open.find(isThere) ?? (isLimited(document) ? moveRest() : addLine(0));
  line[countedField(document)] += 1;
  if (box && !document.boxes.some(({ box_id }) => box_id === box.box_id)) document.boxes.push(box);
  if (location && !document.locations.includes(location)) document.locations.push(location);
}

/** Sets the quantity of `item_row_id`, or else adds one unit of the code in `search_text`. */
const changeLine: Operation = (request) => {
  const document = editable(findDocument(request, request.number('voucher_row_id')));
  const lineId = request.number('item_row_id');
  // A missing or zero line id means a scan.
  if (!lineId) {
    addUnit(request, document, request.text('search_text'), {
      box: boxes.find(({ box_id }) => box_id === request.number('facilitybox_id')),
      location: warehouseOf(request).locations.find(({ location_id }) => location_id === request.number('location_id')),
    });
    return {};
  }

  const line = byId(document.lines, lineId) ?? refuse('There is no such line');
  // This turns away an empty, negative or fractional quantity before it is stored; 0 is accepted.
  if (!/^\d+$/.test(request.text('quantity'))) refuse('The quantity must be a whole number');
  if (request.number('quantity') > limitOf(document, line)) refuse(`Only ${line.ordered} were ordered`);
  line[countedField(document)] = request.number('quantity');
  return {};
};

/** Adds one unit for each entry; one bad entry refuses the whole list. */
const addList: Operation = (request) => {
  // The uploads name the document's guid under different keys, and the first that isn't empty is
  // used.
  const guid = request.text('OrderId') || request.text('orderid') || request.text('order_id');
  const document = editable(findDocument(request, guid));
  const entries = request.body.PackProducts ?? request.body.ExcelProducts;
  if (!Array.isArray(entries) || entries.length === 0) refuse('The list is empty');
  // Units are added to copies, so an entry that is refused halfway leaves the real document
  // untouched. The lines are copied one by one because `addUnit` changes them in place. The
  // locations are still shared, which works because no entry passes one.
  const draft = { ...document, lines: document.lines.map((line) => ({ ...line })), boxes: [...document.boxes] };
  for (const { SKU, BoxCode } of entries) {
    addUnit(request, draft, String(SKU), { box: boxes.find(({ box_code }) => box_code === BoxCode) });
  }
  // The new lines and boxes are put in place only after the last entry has been accepted.
  Object.assign(document, draft);
  return {};
};

/** Served for each of the warehouse's voucher types. */
export const typedLineChanges: Operations = {
  voucher_item_insert__update: changeLine,

  remove_item_by_item_id(request) {
    // Row ids are unique across documents, so the line alone is enough to find its document within
    // the voucher type.
    const isRemoved = ({ row_id }: Line) => row_id === request.number('item_row_id');
    const document =
      warehouseOf(request)
        .ofType(request.voucherType)
        .find(({ lines }) => lines.some(isRemoved)) ?? refuse('There is no such line');
    editable(document).lines = document.lines.filter((line) => !isRemoved(line));
    return {};
  },
};

/** The scan screen sends no `voucher_type` for shipments and indents. */
export const untypedLineChanges: Operations = { voucher_item_insert__update: changeLine };

/**
 * These names differ by screen, but they all lead to the same two handlers, which read the type
 * from the document they find.
 */
export const lineChangeOperations: Operations = {
  update_pack_item_by_scan: changeLine,
  update_pack_item_by_item_id: changeLine,
  update_pick_item_by_scan: changeLine,
  update_pick_list_item_by_id: changeLine,
  update_putaway_item_by_scan: changeLine,
  update_pack_item_csv: addList,
  voucher_so_items_insert_or_update_bulk_csv: addList,
  update_GRN_item_bulk_by_csv: addList,
  update_POItems_bulk_by_csv: addList,
  update_purchase_indent_item_bulk_by_csv: addList,
};
