/*
 * Serves the customer and sales person pickers of the point of sale, and adds new customers.
 * Customers live in the shared records and sales persons among the organisation's users, and both
 * are cut down to the same row. Loyalty points are kept apart in a map by customer id, so adding a
 * customer writes to two places.
 */
import { randomUUID } from 'node:crypto';
import { byId, searched } from '../../server/lists';
import { moduleData, type TenantScope } from '../../server/module';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { organisationOf, type Store, storeById, type User } from '../organisation/data';
import { type Customer, customersOf } from '../records/customers';

/** Loyalty points by customer id. The first customer has 500, and every fifth none. */
export const loyaltyPointsOf = moduleData(
  702,
  (random, scope) =>
    new Map(customersOf(scope).map(({ id }) => [id, id === 1 ? 500 : id % 5 && random.between(2, 90) * 10])),
);

/**
 * The id may be text or a number. Text that isn't a number becomes NaN, which equals no id, so
 * it's refused like an unknown one.
 */
export const customerById = (scope: TenantScope, id: unknown) =>
  customersOf(scope).find((customer) => customer.id === Number(id)) ?? refuse('There is no such customer');

export const salesPersonById = (scope: TenantScope, id: unknown) =>
  byId(organisationOf(scope).users, Number(id)) ?? refuse('There is no such sales person');

/**
 * A sales person is any user assigned to the store, whatever their role.
 */
export const salesPersonsOf = (scope: TenantScope, store: Store) =>
  organisationOf(scope).users.filter(({ store_id }) => store_id === store.row_id);

export const personRow = ({ id, guid_id, name, phone }: Customer | User) => ({
  id,
  guid_id,
  name,
  code: '',
  PhoneNumber: phone,
});

const nameAndPhone = ({ name, phone }: Customer | User) => [name, phone];

export const peopleOperations: Operations = {
  bring_customers_list: (request) => ({ Data: searched(request, customersOf(request), nameAndPhone).map(personRow) }),
  bring_sales_persons_list(request) {
    const team = salesPersonsOf(request, storeById(request, request.number('facility_row_id')));
    return { Data: searched(request, team, nameAndPhone).map(personRow) };
  },
  insert_pos_customer(request) {
    storeById(request, request.number('facility_row_id'));
    const customers = customersOf(request);
    const phone = request.text('customer_phone') || refuse('The mobile number is missing');
    // The mobile number has to stay unique, because one-time passwords are requested and checked
    // by phone number and not by customer id.
    if (customers.some((customer) => customer.phone === phone)) refuse('A customer already has this mobile number');
    // Ids run on from the length of the list: after 40 customers the next is 41. This stays unique
    // as long as customers are numbered from 1 without gaps and none is removed.
    const id = customers.length + 1;
    // The points are stored under the id the customer is about to get. Without this entry the
    // customer's balance would read as 0.
    loyaltyPointsOf(request).set(id, request.number('default_loyalty_points'));
    const [name, email] = [request.text('the_customer_name'), request.text('customer_email')];
    // The customer is appended to the shared list itself, so later searches and the duplicate
    // check above see it.
    customers.push({ id, guid_id: randomUUID(), name, email, phone, image_url: null });
    return { row_id: id };
  },
};
