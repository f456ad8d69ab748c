import { emptyUser } from '@/core/session/user';
import { blankDraft } from '../materials/materialDraft';
import {
  blankTicket,
  missingIn,
  type TicketDraft,
  ticketRaiseRequest,
  withGroup,
  withSubCategory,
} from './ticketDraft';

const repairs = { row_id: 1, value: 'Electrical', email: 'group-1', is_active: false, form_id: 2 };
const paper = { row_id: 5, value: 'Paper', email: 'group-5', is_active: true, form_id: 0 };
const store = { id: 3, name: 'Riverside', guid_id: 'store-3' };
const sku = { row_id: 101, name: 'Receipt rolls', email: 'STA-101' };

const user = { ...emptyUser(), UserId: 4, UserName: 'Priya', StoreGuid: 'own-store' };

const filled: TicketDraft = {
  store,
  group: paper,
  subCategory: { id: 7, name: 'Cash desk' },
  type: { row_id: 8, name: 'Urgent' },
  form: { id: 3, fields: [] },
  priority: { id: 9, name: 'High' },
  affectsCustomer: true,
  title: ' Rolls',
  description: 'Soon',
  items: [{ ...blankDraft(), sku, required: '3' }],
};

test('a stationery request is sent with its lines, in the order that the backend expects', () => {
  expect(JSON.stringify(ticketRaiseRequest(filled, user))).toBe(
    JSON.stringify({
      tkt_items: [
        {
          notes: '{"notes":"","comments":[{"id":4,"name":"Priya","comment":""}]}',
          required_quantity: '3',
          sku_row_id: 101,
          status_id: 0,
          the_sku: 'STA-101',
          the_sku_name: 'Receipt rolls',
          uom: 'Please Select',
          uom_id: '0',
          uom_row_id: '0',
          description: 'Receipt rolls',
          category: 'STA-101',
        },
      ],
      ticket_subject: ' Rolls',
      predefined_ticketgroup_guid: 'group-5',
      ticket_type_row_id: 8,
      ticket_priority_row_id: 9,
      is_effects_customer: true,
      ticket_description: 'Soon',
      support_type: 1,
      from_app: true,
      facility_guid: 'store-3',
      is_raised_to_store: true,
      dynamic_form_fields: [],
      crm_sub_category_row_id: 7,
    }),
  );
});

test('another group or sub category drops what belonged to the last, and maintenance sends no lines', () => {
  const changed = withGroup(filled, repairs);
  expect(changed.form).toBeUndefined();
  expect(ticketRaiseRequest(changed, user)).toMatchObject({
    tkt_items: [],
    predefined_ticketgroup_guid: 'group-1',
    ticket_type_row_id: 0,
    ticket_priority_row_id: 9,
    crm_sub_category_row_id: 0,
  });
  expect(withGroup(filled, { ...paper })).toEqual(filled);
  expect(withSubCategory(filled, { id: 6, name: 'Office' })).toEqual({
    ...filled,
    subCategory: { id: 6, name: 'Office' },
    type: undefined,
  });
  expect(withSubCategory(filled, { id: 7, name: 'Cash desk' })).toEqual(filled);
});

test("without a store the ticket goes to the user's own", () => {
  expect(ticketRaiseRequest({ ...filled, store: undefined }, user)).toMatchObject({
    facility_guid: 'own-store',
    is_raised_to_store: false,
  });
});

test.each([
  [blankTicket, false, { store: false, group: true, title: true }],
  [{ ...filled, store: undefined, title: '  ' }, true, { store: true, group: false, title: true }],
  [{ ...filled, group: { ...paper, email: '' } }, true, { store: false, group: true, title: false }],
])('mandatory fields, case %#', (draft, needsStore, missing) => {
  expect(missingIn(draft, needsStore)).toEqual(missing);
});
