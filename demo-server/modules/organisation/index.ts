/*
 * Assembles the organisation module: operation tables for profile, dropdown and filter requests,
 * public ones for signing in, and three master lists. A master list pairs a function that reads
 * its rows from the tenant's organisation with a test that links a row to a task.
 */
import { QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { resourceList } from '../insights/resources';
import { profileOperations, signInOperations } from './account';
import { organisationOf } from './data';
import { dropdownOperations } from './dropdowns';
import { filterOperations } from './filters';

/**
 * User rows are copies without the password, so a task finds its user by `row_id`. Store rows are
 * passed on as they are and can be compared by identity.
 */
export const organisation: DemoModule = {
  operations: [profileOperations, dropdownOperations, filterOperations],
  publicOperations: signInOperations,
  masterLists: {
    [QOVStringConsts.thefacility]: resourceList(
      (request) => organisationOf(request).stores,
      (store, task) => task.store === store,
    ),
    [QOVStringConsts.Region]: resourceList(
      (request) => organisationOf(request).regions,
      ({ row_id }, { store }) => store.region_id === row_id,
    ),
    [QOVStringConsts.User]: resourceList(
      (request) => organisationOf(request).users.map(({ password, ...user }) => ({ ...user, image_url: user.image })),
      ({ row_id }, { user }) => user.row_id === row_id,
    ),
  },
};
