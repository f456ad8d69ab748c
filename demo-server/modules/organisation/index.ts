import { QOVStringConsts } from '../../../src/core/constants/enums';
import { voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import { profileOperations, signInOperations } from './account';
import { organisationOf } from './data';
import { dropdownOperations } from './dropdowns';
import { filterOperations } from './filters';

export const organisation: DemoModule = {
  operations: [profileOperations, dropdownOperations, filterOperations],
  publicOperations: signInOperations,
  masterLists: {
    [QOVStringConsts.thefacility]: voucherList((request) => organisationOf(request).stores),
    [QOVStringConsts.Region]: voucherList((request) => organisationOf(request).regions),
    [QOVStringConsts.User]: voucherList((request) =>
      organisationOf(request).users.map(({ password, ...user }) => user),
    ),
  },
};
