/*
 * Keeps the register of sales that a store missed, with the reason, the customer and the answers
 * to a dynamic form. Insert and update both turn the request into a full record through `saleIn`,
 * which refuses unknown references before the register is touched. Reading a sale goes the other
 * way and flattens the nested record into the field names of the request. The list reads the same
 * register, so it reflects inserts and updates at once.
 */
import { byGuid, dropdownOf, searched, voucherList } from '../../server/lists';
import { moduleData } from '../../server/module';
import { fixedGuid } from '../../server/random';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { catalogueOf, categories } from '../catalogue/products';
import { type Form, findForm, forms, missedSaleForm } from '../forms/data';
import { named, organisationOf, type Store } from '../organisation/data';
import { customersOf } from './customers';
import { addTo, optionalByGuid, seedRegister } from './register';

/**
 * The guid is made from the prefix and the row's id, so lists that share ids need different
 * prefixes to keep their guids apart.
 */
const withGuids = (prefix: string, rows: { id: number; name: string }[]) =>
  rows.map((row) => ({ ...row, guid_id: fixedGuid(prefix, row.id) }));

const reasons = withGuids(
  '10500000',
  named(['Size not available', 'Colour not available', 'Price too high', 'Style not in store']),
);

type MissedSale = {
  /**
   * The sale's own copy of the contact details, as they were entered. It is kept apart from the
   * customer register, so changing one leaves the other alone.
   */
  customer: ReturnType<typeof customerIn>;
  /**
   * Null when the request links the sale to no known customer.
   */
  customerGuid: string | null;
  store: Store;
  reason?: (typeof reasons)[number];
  form: Form;
  /** By attribute id. */
  values: Map<number, unknown>;
  rate: number;
  comments: string;
  price: number;
};

export const missedSalesOf = moduleData(301, (random, scope) =>
  seedRegister(random, 64, 14, (): MissedSale => {
    const { guid_id, name, phone, email } = random.pick(customersOf(scope));
    const { product, colour, size } = random.pick(catalogueOf(scope).skus);
    // Joined to the form by field name below. A field with any name but these three starts with an
    // empty string.
    const byLabel: Record<string, string> = { Product: product.name, Color: colour, Size: size };
    return {
      customer: {
        customer_name: name,
        mobile_number: phone,
        the_age: random.pick([0, random.between(18, 60)]),
        email_id: email,
        the_gender: 0,
      },
      customerGuid: guid_id,
      store: random.pick(organisationOf(scope).stores),
      reason: random.pick(reasons),
      form: missedSaleForm,
      values: new Map(missedSaleForm.fields.map((field) => [field.attribute_id, byLabel[field.attribute_name] ?? ''])),
      rate: 0,
      comments: random.pick(['', 'Will come back next week', 'Call when it is in stock']),
      price: product.mrp,
    };
  }),
);

/**
 * The return type of this function also types `customer` in `MissedSale`, so a field added here
 * must be filled by the seed as well.
 */
const customerIn = (request: BackendRequest) => ({
  customer_name: request.text('customer_name'),
  mobile_number: request.text('mobile_number'),
  the_age: request.number('the_age'),
  email_id: request.text('email_id'),
  the_gender: request.number('the_gender'),
});

/** Insert and update have different names for the form id and the price. */
function saleIn(request: BackendRequest, formKey: string, priceKey: string): MissedSale {
  const form = findForm(request.number(formKey)) ?? refuse('There is no such form');
  // Ids become numbers because the sale is later read by the numeric ids of the form's fields, and
  // a Map doesn't match "5" with 5. If an id comes twice, the last value wins.
  const attributes = request.list('los_dynamic_form_attributes');
  return {
    customer: customerIn(request),
    customerGuid: request.text('customer_guid') || null,
    store:
      optionalByGuid(organisationOf(request).stores, request.text('facility_guid'), 'store') ??
      refuse('The store is missing'),
    reason: optionalByGuid(reasons, request.text('reason_for_los_guid'), 'reason'),
    form,
    values: new Map(attributes.map(({ attribute_id, attribute_value }) => [Number(attribute_id), attribute_value])),
    rate: request.number('feedback_rate'),
    comments: request.text('the_comments'),
    price: request.number(priceKey),
  };
}

/**
 * The update writes into what this returns, so it has to be the register's own record and not a
 * copy.
 */
const saleByGuid = (request: BackendRequest, guid: string) =>
  byGuid(missedSalesOf(request), guid) ?? refuse('There is no such missed sale');

export const missedSaleOperations: Operations = {
  get_dropdown_reason_for_los: () => dropdownOf(reasons),
  get_dropdown_categories: () => dropdownOf(withGuids('ca700000', categories)),
  bring_los_dynamic_form_by_searchtext(request) {
    // The matches are sent in full, without paging, which is why the total is simply their number.
    const rows = searched(
      request,
      forms.map(({ id, name }) => ({ id, name })),
    );
    return { list_model: rows, total_count: rows.length };
  },
  store_los_insert: (request) => addTo(missedSalesOf(request), saleIn(request, 'los_dynamic_form_id', 'los_price')),
  store_los_update(request) {
    // The new values are complete before any is copied, so a refused request leaves the sale as it
    // was. Guid, serial, creation date and status survive, since `saleIn` doesn't supply them. All
    // else is replaced: a reason left out is cleared, and so are form answers that weren't sent
    // again.
    Object.assign(saleByGuid(request, request.text('guid_id')), saleIn(request, 'dynamic_form_row_id', 'los_amount'));
    return {};
  },
  get_store_los_by_id(request) {
    // The names taken out here need reshaping below; what remains in `sale` is passed on nearly as
    // it is.
    const { store, reason, form, values, ...sale } = saleByGuid(request, request.parameter);
    // Form answers follow the order of the form's fields. `has` tests for presence, so an empty
    // answer is still sent, while a field without an entry is left out.
    return {
      guid_id: sale.guid_id,
      customer_guid: sale.customerGuid,
      ...sale.customer,
      feedback_rate: sale.rate,
      the_comments: sale.comments,
      store_code: store.code,
      facility_guid: store.guid_id,
      product_category_guid: null,
      reason_for_los_guid: reason?.guid_id ?? '',
      name: reason?.name ?? null,
      los_dynamic_form_id: form.id,
      los_dynamic_form_attributes: form.fields
        .filter(({ attribute_id }) => values.has(attribute_id))
        .map(({ attribute_id, attribute_name }) => ({
          attribute_id,
          attribute_name,
          attribute_value: values.get(attribute_id),
        })),
      los_price: sale.price,
    };
  },
};

/**
 * The code is built from the serial. The 64 seeded sales run from LOS-1001, the oldest, to
 * LOS-1064, and the next insert becomes LOS-1065.
 */
export const missedSaleList = voucherList(
  (request) =>
    missedSalesOf(request).map(({ guid_id, serial, customer, reason, store, created_date, status_id }) => ({
      guid_id,
      code: `LOS-${serial}`,
      email: customer.email_id,
      name: reason?.name ?? null,
      the_sku: store.name,
      the_ean: store.code,
      created_date,
      status_id,
    })),
  ({ code, email, name, the_sku }) => [code, email, name, the_sku],
);
