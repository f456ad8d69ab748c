/*
 * Keeps the tenant's appointment register, seeded with 47 records, and lets a request book
 * another. Seeding and booking both go through the shared register helpers, which supply the guid,
 * serial, creation time and status, so the code here provides only an appointment's own values.
 * The list reads the same register, and a booking therefore shows up in it at the top.
 */
import dayjs from 'dayjs';
import { voucherList } from '../../server/lists';
import { moduleData } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { type Facility, facilitiesOf } from '../catalogue/facilities';
import { type Customer, customersOf } from './customers';
import { addTo, optionalByGuid, seedRegister } from './register';

type Appointment = {
  name: string;
  code: string;
  /**
   * Undefined when a booking names no customer; seeded appointments have one. The same goes for
   * the store.
   */
  customer?: Customer;
  store?: Facility;
  /**
   * Seeded records hold an ISO string, whereas a booking keeps the request's text as it came.
   */
  start: string;
  remarks: string;
};

const purposes = ['Trouser fitting', 'Personal styling', 'Suit measuring', 'Gift consultation'];

/**
 * Code and start both derive from the creation time. A record made in month 03, on day 05, in hour
 * 14 gets APT-030514 and starts three days later, on a full hour from 10 to 19.
 */
const appointmentsOf = moduleData(302, (random, scope) =>
  seedRegister(random, 47, 20, (created): Appointment => {
    const customer = random.pick(customersOf(scope));
    return {
      name: `${random.pick(purposes)}, ${customer.name}`,
      code: `APT-${created.format('MMDDHH')}`,
      customer,
      store: random.pick(facilitiesOf(scope).stores),
      start: created.add(3, 'day').hour(random.between(10, 19)).startOf('hour').toISOString(),
      remarks: '',
    };
  }),
);

function book(request: BackendRequest) {
  const start = request.text('preferred_datetime');
  // An empty string is refused here too, since dayjs can't parse it.
  if (!dayjs(start).isValid()) refuse('The date and time are not valid');
  return addTo<Appointment>(appointmentsOf(request), {
    name: request.text('appointment_name') || refuse('Say what the appointment is for'),
    code: request.text('appointment_code'),
    customer: optionalByGuid(customersOf(request), request.text('customer_id'), 'customer'),
    store: optionalByGuid(facilitiesOf(request).own, request.text('store_id'), 'store'),
    start,
    remarks: request.text('customer_remarks'),
  });
}

export const appointmentOperations: Operations = { the_appointment_insert: book };

export const appointmentList = voucherList(
  (request) =>
    appointmentsOf(request).map(({ guid_id, name, code, created_date, status_id }) => ({
      guid_id,
      name,
      code,
      created_date,
      status_id,
    })),
  ({ name, code }) => [name, code],
);
