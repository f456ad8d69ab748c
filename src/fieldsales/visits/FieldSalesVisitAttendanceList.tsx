import { chosenIn } from '@/core/filters/filters';
import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import type { FilterData } from '@/core/navigation/routeTypes';
import { dateTimeText } from '@/core/values/dates';
import { useVoucherList } from '@/wms/public';
import { attendanceLines, listRow, visitLines } from './listRows';

const kinds = {
  visit: { title: 'Visit', icon: 'location-outline', linesOf: visitLines },
  attendance: { title: 'Attendance', icon: 'time-outline', linesOf: attendanceLines },
};

export function FieldSalesVisitAttendanceList({ route: { params } }: ScreenProps<'FieldSalesVisitAttendanceList'>) {
  const { flag } = params;
  const { title, icon, linesOf } = kinds[flag];
  const list = useVoucherList(params, listRow);

  /** This list always has a status: a filter without one is dropped, period included. */
  function applyFilter(filter: FilterData) {
    if (chosenIn(filter, 'Status').length > 0) list.applyFilter(filter);
  }

  return (
    <ListScreen
      title={title}
      list={{ ...list, applyFilter }}
      add={{ title: `Add a New ${title}`, onPress: () => go('FieldSalesVisitAndAttendanceAdd', { flag }) }}
      renderRow={(row) => (
        <RecordRow
          wide
          title={row.code}
          picture={row.image_url}
          icon={icon}
          time={dateTimeText(row.created_date)}
          lines={linesOf(row)}
          onPress={() => go('FieldSalesVisitDetails', { orderDetailsFromList: row, flag, isFromList: true })}
        />
      )}
    />
  );
}
