import type { ScreenProps } from '@/core/navigation/navigation';
import { AttendanceForm } from './AttendanceForm';
import { VisitForm } from './VisitForm';

export function FieldSalesVisitAndAttendanceAdd(props: ScreenProps<'FieldSalesVisitAndAttendanceAdd'>) {
  return props.route.params.flag === 'visit' ? <VisitForm {...props} /> : <AttendanceForm {...props} />;
}
