import type { DemoModule } from '../../server/module';
import { attendanceKind, visitKind } from './data';
import { linkOperations } from './links';
import { recordList, recordOperations } from './records';

export const fieldSales: DemoModule = {
  operations: [recordOperations, linkOperations],
  masterLists: { [visitKind]: recordList, [attendanceKind]: recordList },
};
