import { get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { statusChanges, timeline } from '@/core/statuses/statuses';
import type { Choice } from '@/core/values/choice';
import { formatDateTimeF } from '@/core/values/dates';
import { GetCorrespondingName } from '@/core/values/lookups';
import * as s from '@/core/values/shape';
import type { DetailRow } from '@/core/widgets/DetailRows';
import { visitNumber } from './visits';

export const VisitStatuses: readonly Choice[] = [
  { id: 1, name: 'Pending' },
  { id: 2, name: 'Started' },
  { id: 3, name: 'Completed' },
  { id: 4, name: 'Cancelled' },
  { id: 5, name: 'Closed' },
];

export const statusName = (id: number) => GetCorrespondingName(VisitStatuses, id);

/** Only the boolean true counts, not 1 or "true". */
const yesOrNo: s.Shape<string> = (value) => (value === true ? 'Yes' : 'No');

/** The rows that come from `visit_updatedetails`, in display order. */
const detailFields: [label: string, field: string, read?: s.Shape<string>][] = [
  ['Assigned To : ', 'assign_to_name'],
  ['Agenda : ', 'azenda'],
  ['Start Time : ', 'start_time'],
  ['End Time : ', 'end_time'],
  ['Attendees : ', 'attendees'],
  ['Contact Person : ', 'contact_person'],
  ['Coordinators : ', 'coordinators'],
  ['Email : ', 'email'],
  ['Facility : ', 'facility_name'],
  ['From Location : ', 'from_address'],
  ['To Location : ', 'to_address'],
  ['Is Active : ', 'is_active', yesOrNo],
  ['Is Parent : ', 'is_parent', yesOrNo],
  ['Is Track : ', 'is_track', yesOrNo],
  ['Language : ', 'language_name'],
  ['Max attendee capacity : ', 'maximumAttendeeCapacity'],
  ['Meeting with : ', 'meeting_with'],
  ['Offers : ', 'offers'],
  ['On site coordinators : ', 'on_site_coordinators'],
  ['Organiser : ', 'organiser'],
  ['Partner : ', 'partner_name'],
  ['PhoneNo : ', 'phone_no'],
  ['Note : ', 'notes'],
];

export const visitRecord = s.record({
  guid_id: s.text,
  ticket_name: s.text,
  created_date: s.text,
  created_by: s.text,
  visit_updatedetails: s.dictionary(s.unknown),
  timeline,
});
export type StoreVisitRecord = s.Of<typeof visitRecord>;

export const loadVisit = (guid: string) => get('get_visit_info_by_guid', guid, envelope(visitRecord));

export const statusOf = (visit: StoreVisitRecord) => statusName(s.number(visit.visit_updatedetails.status_id));

export const detailRows = (visit: StoreVisitRecord): DetailRow[] => [
  ['Visit No : ', visitNumber(visit.guid_id)],
  ['Title : ', visit.ticket_name],
  ['Scheduled On : ', formatDateTimeF('datetime', visit.created_date, 'DD/MM/YYYY HH:mm:ss A')],
  ['Scheduled By : ', visit.created_by],
  ...detailFields.map(([label, field, read = s.text]): DetailRow => [label, read(visit.visit_updatedetails[field])]),
];

export const historyOf = (visit: StoreVisitRecord) => statusChanges(visit.timeline, statusName);
