/*
 * Answers what is on a document, in a box or at a location, and lets a packed box join a shipment.
 * Line lists go through `linePage`, which turns stored lines into rows, while boxes and locations
 * get a short summary from `contents`. Most of these operations only read; `PackBoxToShipItems` is
 * the one that changes a document.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { sumOf } from '../../server/amounts';
import { paged, searched } from '../../server/lists';
import type { BackendRequest, Operation, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { catalogueOf } from '../catalogue/products';
import { lineAmounts } from './amounts';
import {
  type Box,
  findDocument,
  type Line,
  requestedDocument,
  type StorageLocation,
  type WarehouseDocument,
  warehouseOf,
} from './data';
import { numberedBox } from './seed';

const { VOUCHER_TYPE } = EnumTypes;

/** The labelled boxes that any pack can use. */
export const boxes = Array.from({ length: 20 }, (_, index) => numberedBox(index + 1));

function lineRow(document: WarehouseDocument, line: Line) {
  const { voucher_type: type, voucher_reference_type: source } = document.header;
  const { sku, ordered, done } = line;
  const { price, net } = lineAmounts(document, line);
  // The done count goes out under a key that depends on the type, and the other keys get 0. A
  // shipment with 4 done reports them as packed when its reference type is a pack, and as shipped
  // otherwise. With 10 ordered and 12 done, `short_quantity` is 0 and `unit_primary_amount` is 2;
  // with 7 done they are 3 and 0.
  const doneIf = (...types: number[]) => (types.includes(type) ? done : 0);
  const isPacked = source === VOUCHER_TYPE.voucher_pack;
  const isBundle = sku.contents.length > 0;
  return {
    facility_sku_row_id: line.row_id,
    name: sku.name,
    the_sku: sku.code,
    the_ean: sku.ean,
    image_url: sku.image,
    uom: isBundle ? null : 'PCS',
    item_mrp: sku.product.mrp,
    selling_price: price,
    unit_taxable_price: price,
    total_net_amount: net,
    order_quantity: ordered,
    sale_invoiced_quantity: doneIf(VOUCHER_TYPE.voucher_purchase_indent),
    received_quantity: doneIf(VOUCHER_TYPE.voucher_GRN, VOUCHER_TYPE.voucher_putaway, VOUCHER_TYPE.voucher_cycle_count),
    pick_done_quantity: doneIf(VOUCHER_TYPE.voucher_pick),
    pack_done_quantity: doneIf(isPacked ? VOUCHER_TYPE.voucher_shipment : VOUCHER_TYPE.voucher_pack),
    shipped_quantity: isPacked ? 0 : doneIf(VOUCHER_TYPE.voucher_shipment),
    short_quantity: Math.max(ordered - done, 0),
    unit_primary_amount: Math.max(done - ordered, 0),
    is_bundle_product: isBundle,
    bundle_id: isBundle ? sku.row_id : 0,
  };
}

function linePage(request: BackendRequest, document: WarehouseDocument, lines: Line[]) {
  // The page is cut before the rows are built, so amounts are worked out just for the lines that
  // are shown.
  const page = paged(request, lines);
  return { ...page, Data: page.Data.map((line) => lineRow(document, line)) };
}

/**
 * Without a document the result is an empty list, which lets a box or location be shown with zero
 * counts.
 */
const linesIn = (document: WarehouseDocument | undefined, matches: (line: Line) => boolean) =>
  document?.lines.filter(matches) ?? [];

/**
 * `total_items` counts lines and `quantity` counts units: two lines with 3 and 4 done give 2 and
 * 7.
 */
const contents = (lines: Line[]) => ({
  image_url: lines[0]?.sku.image ?? null,
  total_items: lines.length,
  quantity: sumOf(lines, (line) => line.done),
});

const boxRow = (document: WarehouseDocument | undefined, box: Box) => ({
  ...box,
  ...contents(linesIn(document, (line) => line.box?.box_id === box.box_id)),
});

/**
 * Compared by identity, so lines must hold the warehouse's own location objects, not copies.
 */
const locationRow = (document: WarehouseDocument | undefined, location: StorageLocation) => ({
  ...location,
  ...contents(linesIn(document, (line) => line.location === location)),
});

/** Not every look-up names its document. */
const namedDocument = (request: BackendRequest) =>
  request.text('guid_id') ? findDocument(request, request.text('guid_id')) : undefined;

/**
 * Codes are stored in capitals, so a typed `a-01` finds `A-01`.
 */
const scannedCode = (request: BackendRequest) => request.text('search_text').toUpperCase();

/**
 * Makes an operation out of a test on a line. The test also gets the request, since the box or
 * location to look for is named there.
 */
const linesOf =
  (isIn: (line: Line, request: BackendRequest) => boolean): Operation =>
  (request) => {
    const document = findDocument(request, request.number('row_id'));
    return linePage(
      request,
      document,
      linesIn(document, (line) => isIn(line, request)),
    );
  };

const linesOfBox = linesOf((line, request) => line.box?.box_id === request.number('Box_id'));
const linesOfLocation = linesOf((line, request) => line.location?.location_id === request.number('location_id'));

/**
 * Lists just the locations that the document has used, whereas `findLocation` searches all those
 * of the warehouse.
 */
const listLocations: Operation = (request) => {
  const document = findDocument(request, request.text('guid_id'));
  return document.locations.map((location) => locationRow(document, location));
};

const findLocation: Operation = (request) => {
  const code = scannedCode(request);
  const location = warehouseOf(request).locations.find(({ location_code }) => location_code === code);
  return locationRow(namedDocument(request), location ?? refuse(`There is no location ${code}`));
};

/** Served for each of the warehouse's voucher types. */
export const typedLineLists: Operations = {
  // The search runs over all the lines before paging, so a match on a later page is found too.
  load_voucher_items_by_pagination(request) {
    const document = requestedDocument(request);
    return linePage(
      request,
      document,
      searched(request, document.lines, ({ sku }) => [sku.code, sku.ean]),
    );
  },
};

/**
 * Packs and shipments share one handler, as do picks and putaways, because the document is found
 * by its row id whatever its type.
 */
export const lineListOperations: Operations = {
  Load_Pack_Items_By_Box_Id: linesOfBox,
  Load_Ship_Items_By_Box_Id: linesOfBox,
  Load_Pick_Items_By_Location_Id: linesOfLocation,
  Load_PutAway_Items_By_Location_Id: linesOfLocation,
  pick_list_locations: listLocations,
  Bring_putaway_list_locations: listLocations,
  pick_location_info: findLocation,
  Bring_putaway_location_info: findLocation,

  bring_packed_boxes(request) {
    const document = requestedDocument(request, 'guid_id');
    return { Boxes: document.boxes.map((box) => boxRow(document, box)), total_count: document.boxes.length };
  },

  packing_boxes_info(request) {
    const code = scannedCode(request);
    const box = boxes.find(({ box_code }) => box_code === code) ?? refuse(`There is no box ${code}`);
    return boxRow(namedDocument(request), box);
  },

  /** A box that isn't on the shipment yet joins it with its lines. */
  PackBoxToShipItems(request) {
    const shipment = findDocument(request, request.text('guid_id'));
    const code = scannedCode(request);
    const isScanned = (box?: Box) => box?.box_code === code;
    // Only boxes of the packs that the shipment was made from are accepted, not any labelled box.
    const box =
      shipment.sources.flatMap((pack) => pack.boxes).find(isScanned) ?? refuse(`${code} is not a box of this shipment`);
    // Scanning the same box again skips this step, so its lines can't be added twice.
    if (!shipment.boxes.some(isScanned)) {
      shipment.boxes.push(box);
      // Linking a pack has already copied its lines here without a box and with nothing done. They
      // make way for the packed lines, or the goods would be listed twice. Lines of boxes scanned
      // earlier have a box and therefore stay.
      shipment.lines = shipment.lines.filter((line) => line.box || line.done > 0);
      const packed = shipment.sources.flatMap((pack) => linesIn(pack, (line) => isScanned(line.box)));
      // `addLine` makes a copy with a new row id, so the pack keeps its own line. The copy keeps
      // its done count: 5 packed units arrive as 5 done on the shipment.
      for (const line of packed) warehouseOf(request).addLine(shipment, line);
    }
    return boxRow(shipment, box);
  },

  get_bundle_items_by_row_id(request) {
    // The parameter is compared as text. An item without contents is refused even if its id
    // matches, since it isn't a bundle.
    const { contents: items } =
      catalogueOf(request).skus.find((sku) => sku.contents.length > 0 && String(sku.row_id) === request.parameter) ??
      refuse('There is no such bundle');
    // Each item gives one row in `bundle_items` but two in `available_variants`, for colour and
    // size, tied to it by `productid`.
    return {
      bundle_items: items.map(({ sku, quantity }) => ({
        row_id: sku.row_id,
        the_sku_image: sku.image,
        the_sku_name: sku.product.name,
        the_sku: sku.code,
        selling_price: sku.product.wholesalePrice,
        quantity,
      })),
      available_variants: items.flatMap(({ sku }) => [
        { productid: sku.row_id, name: 'Colour', value: sku.colour },
        { productid: sku.row_id, name: 'Size', value: sku.size },
      ]),
    };
  },
};
