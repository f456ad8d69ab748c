import dayjs, { type Dayjs } from 'dayjs';
import { EnumTypes, QOVStringConsts } from '../../../src/core/constants/enums';
import { byGuid } from '../../server/lists';
import { moduleData, type TenantScope } from '../../server/module';
import { fixedGuid, type Random } from '../../server/random';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { facilitiesOf } from '../catalogue/facilities';
import { demoUsers, organisationOf, type User } from '../organisation/data';
import { warehouseOf } from '../warehouse/data';

export const { UserFieldVisit: visitKind, UserFieldAttendance: attendanceKind } = QOVStringConsts;

/** An attendance is pending from its check-in and signed out after its check-out. */
export const statuses = { pending: 1, started: 2, signed_in: 3, signed_out: 4, ended: 5, completed: 6 };

/** The fields that a write can set, with their defaults. */
export const writable = {
  signin_type: 0,
  signin_location_type: 0,
  field_user_row_id: 0,
  facility_row_id: 0,
  shift_type: 0,
  latitude: 0,
  longitude: 0,
  from_date: '',
  end_date: '',
  office_checkout_latitude: 0,
  office_checkout_longitude: 0,
  partner_type: 0,
  partner_row_id: 0,
  partner_note: '',
  facility_type: 0,
  partner_facility_row_id: 0,
  facility_note: '',
  purpose_type: 0,
  purpose_id: 0,
  purpose_note: '',
  date_type: 0,
  field_visit_id: 0,
  comments: '',
};

type TrackPoint = { latitude: number; longitude: number; date_time: string };

/** An attendance day or a client visit. */
export type FieldRecord = typeof writable & {
  guid_id: string;
  row_id: number;
  voucher_number: string;
  status_id: number;
  created_date: string;
  track: TrackPoint[];
};

export function addRecord(records: FieldRecord[], values: Partial<FieldRecord>) {
  const row_id = 3001 + records.length;
  const count = records.filter(({ signin_type }) => signin_type === values.signin_type).length;
  const record: FieldRecord = {
    ...writable,
    guid_id: fixedGuid('f1e1d5a1', row_id),
    row_id,
    voucher_number: `${values.signin_type === visitKind ? 'VIS' : 'ATT'}-${1001 + count}`,
    status_id: statuses.pending,
    created_date: timeStamp(),
    track: [],
    ...values,
  };
  records.push(record);
  return record;
}

const office = { latitude: 12.9719, longitude: 77.6412 };

function pastAttendance(random: Random, user: User, day: Dayjs): Partial<FieldRecord> {
  const checkIn = day.add(random.between(525, 570), 'minute');
  return {
    ...office,
    signin_type: attendanceKind,
    signin_location_type: 1,
    status_id: statuses.signed_out,
    field_user_row_id: user.row_id,
    facility_row_id: user.store_id,
    created_date: timeStamp(checkIn),
    from_date: timeStamp(checkIn),
    end_date: timeStamp(checkIn.add(random.between(480, 560), 'minute')),
    office_checkout_latitude: office.latitude,
    office_checkout_longitude: office.longitude,
    track: [1, 2, 3].map((hour) => ({
      latitude: office.latitude + random.between(-200, 200) / 10_000,
      longitude: office.longitude + random.between(-200, 200) / 10_000,
      date_time: timeStamp(checkIn.add(hour, 'hour')),
    })),
  };
}

/** A visit to a shop that isn't a client yet. */
const prospect = {
  partner_type: 2,
  partner_row_id: 0,
  partner_note: 'Mayur Garments',
  facility_type: 2,
  partner_facility_row_id: 0,
  facility_note: 'Opposite the bus station, Jayanagar',
  purpose_type: 2,
  purpose_id: 0,
  purpose_note: 'Introduce the winter range',
};

/** Oldest first. Each demo user has an attendance and a visit for each of the last 28 days, and none for today. */
export const fieldRecordsOf = moduleData(90, (random, scope) => {
  const records: FieldRecord[] = [];
  const clients = facilitiesOf(scope)
    .partners.filter(({ kind }) => kind !== 'vendor')
    .slice(0, 6);
  for (const user of organisationOf(scope).users.filter(({ email }) => email in demoUsers)) {
    for (let age = 28; age > 0; age--) {
      const day = dayjs().startOf('day').subtract(age, 'day');
      // Now and then somebody forgets to check out.
      const forgotten = age % 9 === 4 && { status_id: statuses.pending, end_date: '' };
      addRecord(records, { ...pastAttendance(random, user, day), ...forgotten });

      const client = random.pick(clients);
      const isProspect = age % 7 === 3;
      const previous = records.findLast(
        (visit) => visit.partner_row_id === client.row_id && visit.field_user_row_id === user.row_id,
      );
      const start = day.add(3, 'day').add(random.between(10, 16), 'hour');
      addRecord(records, {
        signin_type: visitKind,
        signin_location_type: 2,
        status_id: age > 23 ? statuses.completed : statuses.pending,
        field_user_row_id: user.row_id,
        created_date: timeStamp(day.add(17, 'hour')),
        date_type: 2,
        from_date: timeStamp(start),
        end_date: timeStamp(start.add(90, 'minute')),
        partner_type: 1,
        partner_row_id: client.row_id,
        facility_type: 1,
        partner_facility_row_id: random.pick(client.facilities).row_id,
        purpose_type: 1,
        purpose_id: random.between(1, 5),
        comments: random.pick(['Bring the new swatches', 'The owner is in after lunch', '']),
        ...(isProspect ? prospect : { field_visit_id: previous?.row_id ?? 0 }),
      });
    }
  }
  // A client's seeded orders were taken on the first visit that is still pending.
  for (const { header } of warehouseOf(scope).ofType(EnumTypes.VOUCHER_TYPE.voucher_purchase_order)) {
    header.visit_guid_id ??= records.find(
      ({ partner_row_id, status_id }) => partner_row_id === header.primary_partner_id && status_id === statuses.pending,
    )?.guid_id;
  }
  return records;
});

export const ordersOf = (scope: TenantScope, visit: FieldRecord) =>
  warehouseOf(scope).documents.filter(({ header }) => header.visit_guid_id === visit.guid_id);

export const findRecord = (scope: TenantScope, guid: string) =>
  byGuid(fieldRecordsOf(scope), guid) ?? refuse('There is no such visit or attendance');
