/*
 * Presents visits as list rows and as detailed records, and moves a visit on to another status.
 * Rows and records are built from the stored visit at each request, so a change made by
 * `updateVisitStatus` shows up in the next answer. A visit stores its status as a name;
 * `visitStatuses` supplies the number that responses carry and is searched by value when a number
 * comes in. `isVisit` answers without refusing, so a caller can test a guid before
 * `updateVisitStatus`, which refuses an unknown one.
 */
import dayjs from 'dayjs';
import { QOVStringConsts } from '../../../src/core/constants/enums';
import { here } from '../../server/http';
import { byGuid, voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import type { BackendRequest } from '../../server/request';
import { refuse } from '../../server/responses';
import { timeStamp } from '../../server/time';
import { storeOf } from '../organisation/data';
import { type Visit, type VisitStatus, visitStatuses, visitsOf } from './data';

const visitOf = (request: BackendRequest, guid: string) =>
  byGuid(visitsOf(request), guid) ?? refuse('There is no such visit');

export const visits: DemoModule = {
  operations: [{ get_visit_info_by_guid: (request) => asRecord(request, visitOf(request, request.parameter)) }],
  masterLists: {
    [QOVStringConsts.SalesVisit]: voucherList(
      (request) =>
        visitsOf(request)
          .filter(({ user }) => user === request.user)
          .map(asRow),
      ({ guid_id, name }) => [`#SV-${guid_id}`, name],
    ),
  },
  // The visit list requests its statuses without naming a voucher type.
  byVoucherType: { 0: { GetStatusByVoucherType: () => [] } },
};

/** Visits share `update_crm_ticket_status` with tickets. */
export const isVisit = (request: BackendRequest) =>
  visitsOf(request).some(({ guid_id }) => guid_id === request.text('guid_id'));

export function updateVisitStatus(request: BackendRequest) {
  const visit = visitOf(request, request.text('guid_id'));
  const details = request.nested('updatedetails');
  const names = Object.keys(visitStatuses) as VisitStatus[];
  // The request sends a number but the visit keeps a name, so the map is searched by value. A
  // number that belongs to no name leaves `status` undefined.
  const status = names.find((name) => visitStatuses[name] === details.number('status_id'));
  if (!status) refuse('There is no such status');
  // Both refusals come before the first assignment, so a rejected change leaves the status and the
  // history as they were.
  if (visit.status === 'Closed') refuse('This visit is closed');
  visit.status = status;
  // Appending keeps the changes in the order they were made, which the record's timeline repeats.
  visit.history.push({ status, by: request.user, at: timeStamp(), comment: details.text('description') });
  return {};
}

/**
 * The planned time and the status number each go out under two keys, which must stay equal. The
 * picture hangs on the exact title, so renaming "Window check" would bring back the store's own
 * image.
 */
const asRow = ({ guid_id, title, store, user, planned, status }: Visit) => ({
  guid_id,
  name: `${title}, ${store.name}`,
  createdBy: user.name,
  createdOn: planned,
  status: visitStatuses[status],
  image_url: title === 'Window check' ? `${here}/files/window-winter.jpg` : store.image_url,
  created_date: planned,
  status_id: visitStatuses[status],
});

/**
 * The fields not taken out by name, such as the title, agenda and history, stay in `visit`. The
 * end is derived as two hours after the start: 11:30 AM gives 01:30 PM, and 11:00 PM gives 01:00
 * AM with no sign of the new day. In the timeline, `ticket_id` carries the number of a status.
 */
function asRecord(request: BackendRequest, { guid_id, user, store, host, planned, status, ...visit }: Visit) {
  return {
    guid_id,
    ticket_name: visit.title,
    created_date: planned,
    created_by: user.name,
    visit_updatedetails: {
      status_id: visitStatuses[status],
      assign_to_name: user.name,
      azenda: visit.agenda,
      start_time: dayjs(planned).format('hh:mm A'),
      end_time: dayjs(planned).add(2, 'hour').format('hh:mm A'),
      attendees: `${user.name}, ${host.name}`,
      contact_person: host.name,
      coordinators: null,
      email: host.email,
      facility_name: store.name,
      from_address: storeOf(request, user).city,
      to_address: store.city,
      is_active: status === 'Pending' || status === 'Started',
      is_parent: false,
      is_track: true,
      language_name: 'English',
      maximumAttendeeCapacity: 6,
      meeting_with: host.designation,
      offers: null,
      on_site_coordinators: host.name,
      organiser: user.name,
      partner_name: null,
      phone_no: host.phone,
      notes: null,
    },
    timeline: visit.history.map((change) => ({
      ticket_id: visitStatuses[change.status],
      status_updated_by: change.by.name,
      ticket_date: change.at,
      ticket_subject: change.comment,
    })),
  };
}
