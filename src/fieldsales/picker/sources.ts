import { get, post } from '@/core/backend/requests';
import { listUnder, pageOf } from '@/core/backend/responses';
import { DataConstants } from '@/core/constants/lists';
import { byName, fixedSource, pagedSource, wholeSource } from '@/core/lists/pickerSources';
import { pageKeys } from '@/core/lists/usePagedList';
import * as s from '@/core/values/shape';

const codedRow = s.record({ id: s.number, row_id: s.number, code: s.text, name: s.text });

/** What the backend's sources return. Partners are identified by `id`, companies and facilities by `row_id`. */
export type CodedRow = s.Of<typeof codedRow>;

const label = ({ code, name }: CodedRow) => (code ? `${code}(${name})` : name);

type WholeList = { title: string; under: string; id: 'id' | 'row_id'; parameter?: string | number };

const wholeList = (operation: string, { title, under, id, parameter = '' }: WholeList) =>
  wholeSource(() => get(operation, parameter, listUnder(under, codedRow)), { title, id, label });

const dropdown = (operation: string, title: string) => wholeList(operation, { title, under: 'list_model', id: 'id' });

/** The picker's lists by `flag`. */
export const sources = {
  Distributor: wholeList('GetCustomerPrimaryPartners', { title: 'Distributor', under: 'Data', id: 'id' }),
  Dealer: wholeList('GetCustomerSecondaryPartners', { title: 'Dealer', under: 'Data', id: 'id' }),
  User: dropdown('get_dropdown_user', 'User'),
  PartnerFacility: ({ partnerId = 0 }: { partnerId?: number }) =>
    wholeList('GetCustomerFacilities', { title: 'Location', under: 'Data', id: 'row_id', parameter: partnerId }),
  UserFacility: wholeList('GetUserMappedFacilities', { title: 'Location', under: 'data', id: 'row_id' }),
  Facility: dropdown('get_dropdown_facility', 'Facility'),
  Expenses: dropdown('get_dropdown_expenses', 'Expenses'),
  UserPartner: pagedSource<CodedRow>(
    (request) => post('bring_user_companies_list', pageKeys('general', request), pageOf(codedRow)),
    { title: 'Client', id: 'row_id', label },
  ),
  Partner: dropdown('get_dropdown_company', 'Partner'),
  VisitPurpose: fixedSource(DataConstants.visitPurposeData, { ...byName, title: 'Purpose' }),
  FieldVisitStatus: fixedSource(DataConstants.FieldVisitStatusData, { ...byName, title: 'Status' }),
};

export type PickerFlag = keyof typeof sources;
