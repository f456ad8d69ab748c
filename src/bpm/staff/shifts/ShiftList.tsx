import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { registerFilter } from '@/core/filters/listFilters';
import { ListScreen } from '@/core/lists/ListScreen';
import { type RecordLine, RecordRow } from '@/core/lists/RecordRow';
import { useFilteredList } from '@/core/lists/useFilteredList';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { formatDateTimeF } from '@/core/values/dates';
import { listsAssignments, type ShiftRow, shiftListBody, shiftRow } from './shifts';

const addShift = { title: 'Add a New Shift', onPress: () => go('BPMAdminShift') };
const assignShift = { title: 'Assign Shift', onPress: () => go('BPMAdminShiftsAssign') };

/** The user's own shifts, a team member's, or all that can be assigned. */
export function ShiftList({ route: { params } }: ScreenProps<'BPMAdminShiftList'>) {
  const list = useFilteredList({ ...registerFilter(), afterSearch: undefined }, (request, filter) =>
    post('voucher_list_data', shiftListBody(request, filter, params), pageOf(shiftRow)),
  );

  return (
    <ListScreen
      title="Shift"
      // Typing keeps the period. Submitting the search reloads, and that drops it.
      list={{ ...list, reload: () => list.applyFilter({}) }}
      add={params?.flag === 'MyShifts' ? addShift : assignShift}
      renderRow={(row) => (
        <RecordRow
          title={row.name}
          lines={[row.code, ...(listsAssignments(params) ? assignmentLines(row) : [])]}
          onPress={() => go('BPMAdminShiftDetails', { guid_id: row.guid_id })}
        />
      )}
    />
  );
}

const timeText = (time: string) => formatDateTimeF('datetime', time, 'DD/MM/YYYY hh:mm A');

const assignmentLines = ({ code, date1, date2, description }: ShiftRow): RecordLine[] => [
  ['From :', timeText(date1)],
  ['To :', timeText(date2)],
  ['Reason :', code.toLowerCase() === 'off' ? description : ''],
];
