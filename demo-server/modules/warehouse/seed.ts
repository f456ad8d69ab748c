/*
 * Fills a new warehouse with sample documents that refer to each other the way real ones do. The
 * local helpers build on one another: add creates a document with default header fields, fill
 * gives it random lines, and follow makes a document from an earlier one and copies its lines. The
 * order of the calls matters, because they draw from one random sequence, share the clock for
 * today's documents, and later steps look up or copy what earlier ones made. Dates count back from
 * the present day.
 */
import dayjs from 'dayjs';
import { EnumTypes } from '../../../src/core/constants/enums';
import { byId } from '../../server/lists';
import type { TenantScope } from '../../server/module';
import type { Random } from '../../server/random';
import { dayStamp, timeStamp } from '../../server/time';
import { facilitiesOf, type Partner } from '../catalogue/facilities';
import { catalogueOf } from '../catalogue/products';
import { organisationOf } from '../organisation/data';
import type { Box, Line, NewDocument, Warehouse, WarehouseDocument } from './data';

const { VOUCHER_TYPE: types, VOUCHER_STATUS_TYPE: statuses } = EnumTypes;

type Options = Omit<NewDocument, 'header'> & { daysAgo?: number };

export function seedDocuments(warehouse: Warehouse, random: Random, scope: TenantScope) {
  const { partners, warehouses, stores } = facilitiesOf(scope);
  const { skus, bundle } = catalogueOf(scope);
  const { users } = organisationOf(scope);
  const ofKind = (wanted: Partner['kind']) => partners.filter(({ kind }) => kind === wanted);
  // The bundle is kept apart so that random lines don't contain it. The sale order below adds it
  // on purpose.
  const singles = skus.filter((sku) => sku !== bundle);
  const home = warehouses[0]?.row_id;

  // Goods from a partner's first site to the home warehouse. The default is evaluated at each
  // call, so a random vendor is drawn only when no partner is passed.
  const inbound = (partner = random.pick(ofKind('vendor'))) => ({
    primary_partner_id: partner.row_id,
    fromdeliverytype: 1,
    todeliverytype: 0,
    primary_origin_warehouse_id: partner.facilities[0]?.row_id,
    primary_destination_warehouse_id: home,
  });
  // The reverse way, from the home warehouse to a partner. Only a distributor gets a retailer as
  // second partner; for others the id is 0.
  const outbound = (partner = random.pick(ofKind('distributor'))) => ({
    primary_partner_id: partner.row_id,
    secondery_partner_id: partner.kind === 'distributor' ? random.pick(ofKind('customer')).row_id : 0,
    fromdeliverytype: 0,
    todeliverytype: 1,
    primary_origin_warehouse_id: home,
    primary_destination_warehouse_id: partner.facilities[0]?.row_id,
  });
  const inHouse = { primary_origin_warehouse_id: home };
  const toStore = { ...inHouse, primary_destination_warehouse_id: stores[0]?.row_id };

  // Today's documents follow one another up to now, so that none is in the future.
  let share = 0.5;
  function nextTimeToday() {
    const midnight = dayjs().startOf('day');
    // Each step covers a third of what is left, so the share goes 0.67, 0.78, 0.85 and never
    // passes 1. At noon, the first document is dated 08:00 and the second 09:20.
    share += (1 - share) / 3;
    return midnight.add(dayjs().diff(midnight) * share, 'millisecond');
  }

  function add(voucher_type: number, fields: object, { daysAgo = 0, sources = [], ...parts }: Options = {}) {
    const day = dayjs().subtract(daysAgo, 'day').startOf('day');
    // Documents of earlier days get a random time between 09:00 and 18:00. Those of today can't,
    // as that time may not have come yet.
    const created = daysAgo ? day.add(random.between(9 * 60, 18 * 60), 'minute') : nextTimeToday();
    // The given fields are spread last and so win over the defaults. The reference type is taken
    // from the first source at this moment; a source set later must update it too, as
    // placeOrderFor does.
    return warehouse.addDocument({
      ...parts,
      sources,
      createdAt: timeStamp(created),
      createdBy: random.pick(users).name,
      header: {
        voucher_type,
        voucher_reference_type: sources[0]?.header.voucher_type ?? 0,
        voucher_expiry_date: dayStamp(day.add(21, 'day')),
        price_tax_type: 2,
        is_single_tax: false,
        payment_mode: 1,
        payment_terms: 2,
        ...fields,
      },
    });
  }

  /** Adds lines of different SKUs, unless there are more lines than SKUs. */
  function fill(document: WarehouseDocument, count = random.between(2, 6)) {
    // Spreads the lines evenly over the SKUs from a random start. With 20 SKUs, 4 lines and a
    // start of 18, the step is 5 and the picks are 18, 3, 8 and 13. With more lines than SKUs, the
    // step is 1 and SKUs repeat.
    const start = random.between(0, singles.length - 1);
    const step = Math.max(Math.floor(singles.length / count), 1);
    for (let index = 0; index < count; index++) {
      const sku = singles[(start + index * step) % singles.length] ?? bundle;
      // Doubling makes each ordered quantity even, so that halfDone yields whole units.
      warehouse.addLine(document, { sku, ordered: random.between(2, 12) * 2, done: 0 });
    }
    return document;
  }

  /** A document made from another, with its lines. */
  function follow(
    type: number,
    source: WarehouseDocument,
    fields: object,
    options: Options = {},
    change: (line: Line, index: number) => Partial<Line> = () => ({}),
  ) {
    const document = add(type, fields, { ...options, sources: [source] });
    for (const [index, line] of source.lines.entries()) {
      // The result of change comes last, so it can replace the copied values. Without it, nothing
      // is scanned yet.
      warehouse.addLine(document, { sku: line.sku, ordered: line.ordered, done: 0, ...change(line, index) });
    }
    return document;
  }

  /** Turns the first purchase order of the day before into the distributor's order behind a sale order. */
  function placeOrderFor(sale: WarehouseDocument, parties: object) {
    // Relies on the loop over ages below having run, as that leaves a pending order on each day.
    // For a sale order of 3 days ago it looks 4 days back.
    const dayBefore = dayStamp(dayjs(sale.createdAt).subtract(1, 'day'));
    const order = warehouse
      .ofType(types.voucher_purchase_order)
      .find(({ header, createdAt }) => header.voucher_status === statuses.Pending && createdAt.startsWith(dayBefore));
    if (!order) throw new Error('No purchase order precedes the sale order');
    // The order keeps its number and date, but its vendor gives way to the parties of the sale.
    Object.assign(order.header, parties, byRoad('LR-48213'));
    order.lines = [];
    // The lines are copies, so later scans on one document don't show on the other. The price is
    // the wholesale price of the product.
    for (const line of sale.lines) warehouse.addLine(order, { ...line, price: line.sku.product.wholesalePrice });
    // This link lets a search through sources lead from picks, packs and shipments back to the
    // distributor's order.
    sale.sources = [order];
    sale.header.voucher_reference_type = order.header.voucher_type;
  }

  const approvedOrder = fill(
    add(types.voucher_purchase_order, { ...inbound(), voucher_status: statuses.Approved }, { daysAgo: 6 }),
    4,
  );
  const { Completed, Picked, Packed, Cancelled, SendForApproval, Approved, Rejected } = statuses;
  // The position in the list is also the age in days: the order open to fulfill is of today, the
  // cancelled one of 5 days ago.
  [statuses['Open to fulfill'], Completed, Completed, Picked, Packed, Cancelled].forEach((voucher_status, daysAgo) => {
    fill(add(types.voucher_purchase_order, { ...inbound(), voucher_status }, { daysAgo }));
  });
  // Makes 45 orders, oldest first, over 27 days: age 44 lies 26 days back, ages 1 and 0 are both
  // today. As orders expire after 21 days, the oldest of them have expired.
  for (let age = 44; age >= 0; age--) {
    // Every third order, with an age divisible by 3, carries charges and a discount.
    const charges = age % 3 ? {} : { shipping_charges: 450, additional_discounts: 2, discountsby: 2 };
    fill(add(types.voucher_purchase_order, { ...inbound(), ...charges }, { daysAgo: Math.floor(age * 0.6) }));
  }

  fill(add(types.voucher_purchase_indent, toStore, { daysAgo: 2 }));
  // Passing the order's own partner makes the receipt and the invoice come from the same vendor as
  // the order.
  const supplier = inbound(byId(partners, approvedOrder.header.primary_partner_id));
  const receipt = follow(types.voucher_GRN, approvedOrder, supplier, { daysAgo: 2 }, halfDone);
  const racks = warehouse.locations.slice(2);
  // The putaway gets all the racks, but its lines alternate between the first two.
  follow(types.voucher_putaway, receipt, inHouse, { daysAgo: 1, locations: racks }, (_, index) => ({
    location: racks[index % 2],
  }));
  follow(types.voucher_purchase_invoice, receipt, supplier, { daysAgo: 1 });

  const buyer = outbound();
  const saleOrder = fill(add(types.voucher_sales_order, buyer, { daysAgo: 3 }), 3);
  // The bundle must be added before placeOrderFor and the follow calls, as these copy the lines
  // present at that time.
  warehouse.addLine(saleOrder, { sku: bundle, ordered: 6, done: 0 });
  placeOrderFor(saleOrder, buyer);
  const shelves = warehouse.locations.slice(0, 2);
  const pickFields = { ...buyer, is_facility_location: 1 };
  follow(types.voucher_pick, saleOrder, pickFields, { daysAgo: 2, locations: shelves }, (line, index) => ({
    ...halfDone(line),
    location: shelves[index % 2],
  }));
  const boxes = [1, 2].map(numberedBox);
  const pack = follow(types.voucher_pack, saleOrder, buyer, { daysAgo: 1, boxes }, (line, index) => ({
    ...halfDone(line),
    box: boxes[index % 2],
  }));
  const boxShipment = { ...buyer, ...byRoad('LR-48213'), is_ship_box: true };
  // Box and scanned quantity carry over from the pack's lines. The list of boxes is copied so that
  // adding one to the shipment doesn't add it to the pack.
  follow(types.voucher_shipment, pack, boxShipment, { boxes: [...boxes] }, ({ box, done }) => ({ box, done }));
  // The warehouse scans this one by item, but the distributor finds a shipment's lines only through its boxes.
  const itemShipment = { ...buyer, ...byRoad('LR-48227'), is_ship_box: false };
  const carton = numberedBox(20);
  follow(types.voucher_shipment, saleOrder, itemShipment, { boxes: [carton] }, () => ({ box: carton }));

  const goodsReturn = fill(add(types.voucher_cir, inbound(random.pick(ofKind('customer'))), { daysAgo: 4 }));
  const returner = byId(partners, goodsReturn.header.primary_partner_id);
  follow(types.voucher_credit_note, goodsReturn, inbound(returner), { daysAgo: 3 });
  fill(add(types.voucher_debit_note, outbound(random.pick(ofKind('vendor'))), { daysAgo: 3 }));
  // The order of the spreads matters: toStore replaces the distributor's site as destination with
  // the company's own store.
  fill(add(types.voucher_sto, { ...outbound(), ...toStore, todeliverytype: 0 }, { daysAgo: 2 }));
  [statuses.Pending, SendForApproval, Approved, Completed, Rejected].forEach((voucher_status, daysAgo) => {
    fill(add(types.voucher_rtv, { ...outbound(random.pick(ofKind('vendor'))), voucher_status }, { daysAgo }));
  });

  fill(add(types.voucher_cycle_count, inHouse, { daysAgo: 1 }), 6);
  fill(add(types.voucher_GRN, inbound(), { daysAgo: 5 }), 500);
}

/**
 * Number 20 gives the id 620 and the code BOX-020.
 */
export const numberedBox = (number: number): Box => ({
  box_id: 600 + number,
  box_code: `BOX-${String(number).padStart(3, '0')}`,
});

const byRoad = (receipt: string) => ({
  shipping_mode: 2,
  shipment_type: 2,
  ship_LR_Number: receipt,
  LRDate: timeStamp(),
});

const halfDone = ({ ordered }: Line) => ({ done: ordered / 2 });
