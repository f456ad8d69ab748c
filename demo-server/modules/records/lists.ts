/*
 * Serves one list operation for many record types. The request's `voucher_type` picks a function
 * that shapes the tenant's data into rows, and the rows are then filtered by day and status,
 * passed through `found` and cut into pages. The shaping comes first, so the later steps see the
 * list's column names and not those of the stored records.
 */
import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { QOVStringConsts } from '../../../src/core/constants/enums';
import { found, paged } from '../../server/paging';
import { type BackendRequest, type Operations, Refusal } from '../../server/request';
import { watchedAlerts } from '../home/alerts';

// `day` passes a list of formats and a strict flag, which dayjs honours only with this plugin.
dayjs.extend(customParseFormat);

/** The master records by `voucher_type`, as their registers show them. */
const masterLists: Record<number, (request: BackendRequest) => object[]> = {
  [QOVStringConsts.thefacility]: ({ data }) => data.stores,
  // Takes the password out of each row, so that it doesn't leave with the list.
  [QOVStringConsts.User]: ({ data }) => data.users.map(({ password, ...user }) => user),
  [QOVStringConsts.Region]: ({ data }) => data.regions,
  [QOVStringConsts.bpm_alerts]: watchedAlerts,
  [QOVStringConsts.Customer]: ({ data }) => data.customers,
  // The register's columns have fixed names, so the reason travels as `name` and the store's name
  // and code as `the_sku` and `the_ean`.
  [QOVStringConsts.StoreLOS]: ({ data }) =>
    data.missedSales.map(({ customer, store, reason, price, ...row }) => ({
      ...row,
      email: customer.email,
      name: reason,
      the_sku: store.name,
      the_ean: store.code,
    })),
  [QOVStringConsts.QuickFeedback]: ({ data }) =>
    data.feedback.map(({ customer, guid_id, created_date, status_id }) => ({
      guid_id,
      code: customer.name,
      name: customer.email,
      created_date,
      status_id,
    })),
  // The event and the customer share one column, as in "Suit measuring, Aisha Bhatt".
  [QOVStringConsts.appointment]: ({ data }) =>
    data.appointments.map(({ customer, store, user, name, ...row }) => ({
      ...row,
      name: `${name}, ${customer.name}`,
    })),
};

/** The list operation of all record types. */
export const recordOperations: Operations = {
  voucher_list_data(request) {
    const list = masterLists[request.number('voucher_type')];
    if (!list) throw new Refusal(`The demo tenant lists no records of type ${request.text('voucher_type')}`);
    // Filtering has to come before paging; otherwise pages would be cut from unfiltered rows and
    // come out short.
    return paged(request, found(request, list(request).filter(isWanted(request))));
  },
};

/**
 * Reads the filters once and returns the test for each row. Both end days count: a record from
 * 18:30 on the last day stays in, because only the first ten characters are compared. An empty
 * bound, a status of 0, or a row without the field in question lets the row pass.
 */
function isWanted(request: BackendRequest) {
  const status = request.number('voucher_status');
  const from = day(request.text('start_date'));
  const to = day(request.text('end_date'));
  return (row: { created_date?: string; status_id?: number }) => {
    const created = row.created_date?.slice(0, 10);
    const isInTime = !created || ((!from || created >= from) && (!to || created <= to));
    return isInTime && (!status || !row.status_id || row.status_id === status);
  };
}

/** "YYYY-MM-DD" of a day in either form that the app sends. */
export const day = (text: string) =>
  text && dayjs(text, ['MM/DD/YYYY hh:mm:ss A', 'YYYY-MM-DD', 'YYYY/MM/DD'], true).format('YYYY-MM-DD');
