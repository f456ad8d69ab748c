import { EnumTypes } from '@/core/constants/enums';
import { chipFilter } from '@/core/filters/listFilters';
import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { useFilteredList } from '@/core/lists/useFilteredList';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import type { TicketView } from '@/core/navigation/routeTypes';
import { dateTimeText } from '@/core/values/dates';
import { withCode } from '@/core/values/withCode';
import { statusName, statusTone } from '../statuses';
import { loadTickets, type TicketListRow, ticketRequests } from './ticketPage';
import { viewSettings } from './views';

/** The maintenance tickets, stationery requests or job cards of one status and period. */
export function TicketList({ navigation, route }: ScreenProps<'BPMTicketList'>) {
  const params = route.params ?? {};
  const { ticketViewType = '', statusId = EnumTypes.TICKET_STATUS.Pending, fromDate, toDate, followsToday } = params;
  const { title, add } = viewSettings(ticketViewType);
  const status = { id: statusId, name: statusName(statusId) || `Status ${statusId}` };
  const tickets = useFilteredList(
    chipFilter('BPMTicketListFilter', { fromDate, toDate, followsToday, status }, { ticketViewType }),
    (request, filter) => loadTickets(ticketRequests(params, request, filter)),
  );
  return (
    <ListScreen
      title={title}
      list={tickets}
      add={{ title: add.title, onPress: () => navigation.push(add.screen) }}
      search={{ placeholder: 'Search by TKT no....', prefix: 'TKT-' }}
      keyOf={(ticket) => ticket.guid_id}
      renderRow={(ticket) => <TicketRow ticket={ticket} view={ticketViewType} />}
    />
  );
}

function TicketRow({ ticket, view }: { ticket: TicketListRow; view: TicketView | '' }) {
  const { guid_id, row_id, facility_name, facility_code } = ticket;
  return (
    <RecordRow
      wide
      title={ticket.TicketNumber}
      lines={[['', ticket.Title.trim()], withCode(facility_name, facility_code), dateTimeText(ticket.CreatedonUTC)]}
      badge={view ? { text: ticket.statusName, tone: statusTone(ticket.TicketStatus) } : undefined}
      onPress={() => go('BPMTicketDetails', { params: { guid_id, row_id, ticketViewType: view } })}
    />
  );
}
