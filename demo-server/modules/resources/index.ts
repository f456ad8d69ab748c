/*
 * Answers the document search from the tenant's documents, and three master lists from one flat
 * array of levels. Departments are the levels without a parent; sections and divisions share one
 * filter.
 */
import { QOVStringConsts } from '../../../src/core/constants/enums';
import { searchedPage, voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import { resourcesOf } from './data';

/**
 * Both conditions are needed: sections and divisions use this same list, and only the request's
 * voucher type tells it which kind is wanted.
 */
const children = voucherList((request) =>
  resourcesOf(request).levels.filter(
    ({ parent, voucher_type }) => parent === request.text('guid') && voucher_type === request.voucherType,
  ),
);

/** The tenant has one module, so every `department_id` lists the same departments. */
const departments = voucherList((request) => resourcesOf(request).levels.filter(({ parent }) => !parent));

export const resources: DemoModule = {
  operations: [{ bring_documents_by_search: (request) => searchedPage(request, resourcesOf(request).documents) }],
  masterLists: {
    [QOVStringConsts.ModuleDepartments]: departments,
    [QOVStringConsts.DepartmentSections]: children,
    [QOVStringConsts.SectionDivisions]: children,
  },
};
