/*
 * Builds a fixed set of sample online orders and answers the list and detail requests for them.
 * Each entry of the seed table fixes the outcome of one order, while customer, address, products
 * and quantities are drawn at random around it. An order is kept in two shapes, a flat `row` for
 * the list and a `detail` for a single order, both made from the same values. The list is narrowed
 * to the requested period, then searched and paged; the detail is found by the guid the two shapes
 * share.
 */
import dayjs from 'dayjs';
import { sumOf } from '../../../server/amounts';
import { byGuid, periodOf, searchedPage } from '../../../server/lists';
import { moduleData } from '../../../server/module';
import type { Operations } from '../../../server/request';
import { refuse } from '../../../server/responses';
import { timeStamp } from '../../../server/time';
import { facilitiesOf } from '../../catalogue/facilities';
import { catalogueOf } from '../../catalogue/products';
import { customersOf } from '../../records/customers';

/** An "unknown" line is one whose channel SKU matches no product. */
type LineState = 'allocated' | 'open' | 'unknown';

/**
 * An entry's position matters as much as its content: it sets the order's age, its numbers and its
 * sales channel. Entries that leave out `status` or `backOrderStatus` get 1 and 0.
 */
const seeds: { lines: LineState[]; status?: number; backOrderStatus?: number; carrier?: string }[] = [
  { lines: ['allocated', 'allocated'], status: 3, carrier: 'Swiftpost' },
  { lines: ['allocated', 'open'], backOrderStatus: 2 },
  { lines: ['open', 'unknown'] },
  { lines: ['unknown'] },
  { lines: ['allocated'], backOrderStatus: 4 },
];

const webShop = {
  channel_code: 'WEB',
  channel_name: 'Dunvale Online',
  payment_method: 'Prepaid',
  payment_gateway: 'PayGate',
};
/**
 * The null gateway is read further down, where it turns the order's `financial_status` into
 * "pending" instead of "paid".
 */
const marketplace = {
  channel_code: 'BZR',
  channel_name: 'Fashion Bazaar',
  payment_method: 'COD',
  payment_gateway: null,
};

export const omniOrdersOf = moduleData(182, (random, scope) =>
  seeds.map(({ lines, status = 1, backOrderStatus = 0, carrier }, index) => {
    const customer = random.pick(customersOf(scope));
    // The shipping address is borrowed from a randomly picked store, so `customer_city` and
    // `pincode` come from that store and not from the customer's record.
    const { street, city, state, pincode } = random.pick(facilitiesOf(scope).stores).address;
    // Even positions go to the web shop and odd ones to the marketplace, so the first, third and
    // fifth orders are prepaid.
    const channel = index % 2 ? marketplace : webShop;
    // The first order is a day old and each later one a day older. Order ids fall in step, from
    // OM-5010 to OM-5006, so the newest order has the highest id.
    const created = dayjs()
      .subtract(index + 1, 'day')
      .hour(random.between(8, 22))
      .minute(random.between(0, 59));
    const orderitems = lines.map((lineState, position) => {
      const { row_id, name, code, image, product } = random.pick(catalogueOf(scope).skus);
      const quantity = random.between(1, 2);
      // An allocated line gets an id from its two positions: the first line of the second order is
      // 1 * 10 + 0 + 1 = 11. Other lines get 0. An unknown line keeps a product name and prices,
      // but has no product id or image, and its SKU is made of the channel code and a row id.
      return {
        row_id: lineState === 'allocated' ? index * 10 + position + 1 : 0,
        product_row_id: lineState === 'unknown' ? 0 : row_id,
        product_name: name,
        sku: lineState === 'unknown' ? `${channel.channel_code}-${row_id}` : code,
        image_url: lineState === 'unknown' ? null : image,
        hsn_code: product.hsn,
        sku_mrp: product.mrp,
        unit_price: product.price,
        discount: (product.mrp - product.price) * quantity,
        quantity,
        order_quantity: quantity,
        sub_total: product.price * quantity,
      };
    });
    const total = sumOf(orderitems, ({ sub_total }) => sub_total);
    // The guid is drawn once and goes into both shapes. Drawing it separately for each would leave
    // the guid of a list row matching no detail.
    const shared = {
      guid_id: random.guid(),
      channel_order_id: `OM-${5010 - index}`,
      channel_order_number: `${channel.channel_code}${random.between(100_000, 999_999)}`,
      ...channel,
      orderitems,
    };
    const [raisedOn, shipBy] = [timeStamp(created), timeStamp(created.add(3, 'day'))];
    // The two shapes name the same values differently: `order_total` and `final_total`,
    // `created_on` and `order_date`, `fulfill_by` and `fullfillment_sla`. A change to one has to
    // be made in the other too.
    return {
      row: {
        ...shared,
        created_on: raisedOn,
        fulfill_by: shipBy,
        customer_name: customer.name,
        customer_city: city,
        pincode,
        phone_number: customer.phone,
        order_status_id: status,
        back_order_status_id: backOrderStatus,
        reference_order_number: backOrderStatus ? `OM-${4900 + index}` : null,
        height: random.between(5, 20),
        width: random.between(20, 40),
        volumetric_weight: random.between(400, 2400) / 1000,
        currency_symbol: '₹',
        order_total: total,
        financial_status: channel.payment_gateway ? 'paid' : 'pending',
        shipping_provider: carrier ?? null,
        tracking_number: carrier ? `SW${random.between(10_000_000, 99_999_999)}` : null,
        gift_card_number: null,
      },
      detail: {
        ...shared,
        final_total: total,
        order_date: raisedOn,
        fullfillment_sla: shipBy,
        shipping_address: {
          full_name: customer.name,
          phone_number: customer.phone,
          email: customer.email,
          address1: `Flat ${random.between(1, 40)}`,
          address2: street,
          city,
          state,
          pincode,
        },
      },
    };
  }),
);

export const omniOperations: Operations = {
  bring_online_orders_by_search(request) {
    const isInPeriod = periodOf(request);
    // Rows outside the period are dropped before the search and paging, so the total doesn't count
    // them.
    const rows = omniOrdersOf(request).flatMap(({ row }) => (isInPeriod(row.created_on) ? [row] : []));
    const { Data, total_count } = searchedPage(request, rows, (row) => [
      row.channel_order_id,
      row.channel_order_number,
      row.customer_name,
      row.phone_number,
    ]);
    return { Data, total: total_count };
  },
  get_online_order_details_by_guid(request) {
    const details = omniOrdersOf(request).map(({ detail }) => detail);
    return byGuid(details, request.parameter) ?? refuse('There is no such order');
  },
};
