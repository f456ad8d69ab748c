import { bodiesOf, button, expect, goBack, heading, tab, test } from '../phone';
import { startAtTill } from '../pos/steps';

/** A control of a home, the title of the screen that it opens, and part of that screen's request. */
type Link = [control: string | RegExp, title: string | RegExp, request?: [operation: string, body: object]];

/** The title of a list that has rows. */
const filled = (title: string) => new RegExp(`^${title}\\([1-9]`);

const documents = (control: Link[0], title: string, voucher_type: number, more?: object): Link => [
  control,
  filled(title),
  ['voucher_list_data', { voucher_type, master_type: 1, voucher_status: 1, ...more }],
];

const customers = { PType: 'Customer' };
const salesInsight: Link = [/At the cash desks/, 'Sales Insights'];

/** By app type and tab. What several homes share is opened from one of them. */
const homes: Record<string, Record<string, Link[]>> = {
  wms: {
    Home: [
      documents('Purchase Indent', 'Purchase Indent', 3),
      documents('Purchase Order', 'PO', 1),
      documents('Sale Order', 'Sale Order', 7),
      documents('Pick', 'Pick', 8),
      documents('Pack', 'Pack', 9),
      documents('Ship', 'Shipment', 11),
      documents('GRN', 'GRN', 2),
      documents('Putaway', 'Putaway', 6),
      documents('Stock Audit', 'CC', 20),
      [/^Notifications/, filled('Notifications')],
    ],
    Insights: [[/^Expired tasks/, 'Alert'], salesInsight],
  },
  pos: {
    Home: [
      ['Customers', 'Customer Add'],
      ['Orders', filled('Orders'), ['bring_pos_orders_list', { statusid: 1 }]],
      ['Returns', filled('Returns'), ['bring_pos_returns_list', { statusid: 1 }]],
      ['Omni Orders', filled('Omni Orders')],
      ['Hold Bills', filled('Hold Bills'), ['bring_pos_orders_list', { statusid: 2 }]],
      ['Credit Bills', 'Credit Bills'],
    ],
    Insights: [salesInsight],
  },
  b2b: {
    Home: [
      ['Product Info', 'Product Details'],
      documents('Purchase Orders', 'PO', 1, customers),
      documents('Returns', 'RTV', 14, customers),
      documents('Payments', 'PO', 1, { ...customers, payment: 1 }),
      documents('Picked', 'PO', 1, { ...customers, voucher_status: 4 }),
      documents('Packed', 'PO', 1, { ...customers, voucher_status: 6 }),
      documents('Shipments', 'PO', 1, { ...customers, voucher_status: 10 }),
      ['Contact', 'Contact'],
      ['Support', 'Maintenance Ticket'],
    ],
  },
  fieldsales: {
    Home: [
      documents('Purchase Orders', 'PO', 1, customers),
      documents('Visits', 'Visit', 501, { master_type: 2 }),
      documents('Attendance', 'Attendance', 502, { master_type: 2 }),
      ['Clients', filled('Clients')],
    ],
    Shop: [
      [
        'The winter edit',
        filled('The winter edit'),
        ['bring_admin_store_products', { portal_guid: expect.stringMatching(/./) }],
      ],
    ],
  },
};

for (const [app, tabs] of Object.entries(homes)) {
  test.describe(app, () => {
    test.use({ app });

    test("the home's controls open their screens", async ({ phone, page }) => {
      await (app === 'pos' ? startAtTill(phone) : phone.start());
      for (const [name, links] of Object.entries(tabs)) {
        await tab(page, name).click();
        for (const [control, title, request] of links) {
          const bodies = request && bodiesOf(page, request[0]);
          await button(page, control).first().click();
          await expect(heading(page, title)).toBeVisible();
          if (request) expect(bodies?.[0], String(control)).toMatchObject({ ...request[1] });
          await goBack(page);
        }
      }
    });
  });
}
