/*
 * Answers the ticket list: the tickets in scope become rows, which are filtered by status, sorted,
 * and then searched by ticket number and paged.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { searchedPage } from '../../server/lists';
import type { Operations } from '../../server/request';
import { ticketsInScope } from './data';

export const listOperations: Operations = {
  /** Newest first. "All" is the status 0, and -1 for stationery. */
  bring_top_level_ticket_info_by_search(request) {
    const wanted = request.number('voucher_status');
    // The status becomes its number before the filter, because the request sends a number too.
    // Equal creation times fall back to the higher row_id, which keeps the order fixed.
    const rows = ticketsInScope(request)
      .map(({ guid_id, row_id, number, created, title, store, status }) => ({
        guid_id,
        row_id,
        TicketNumber: number,
        CreatedonUTC: created,
        Title: title,
        facility_name: store.name,
        facility_code: store.code,
        TicketStatus: EnumTypes.TICKET_STATUS[status],
      }))
      .filter(({ TicketStatus }) => wanted <= 0 || TicketStatus === wanted)
      .sort((a, b) => b.CreatedonUTC.localeCompare(a.CreatedonUTC) || b.row_id - a.row_id);
    const { Data, total_count } = searchedPage(request, rows, ({ TicketNumber }) => [TicketNumber]);
    return { Data, Total: total_count };
  },
};
