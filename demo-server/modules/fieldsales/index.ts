import type { DemoModule } from '../../server/module';
import { attendanceKind, visitKind } from './data';
import { recordList, recordOperations } from './records';

export const fieldSales: DemoModule = {
  operations: [recordOperations],
  masterLists: { [visitKind]: recordList, [attendanceKind]: recordList },
};
