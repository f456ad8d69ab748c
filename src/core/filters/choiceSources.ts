import { get, post } from '@/core/backend/legacy/requests';
import { bareList, type PageOf, rowsUnder, wholeListUnder } from '@/core/backend/legacy/responses';
import type { Status } from '@/core/backend/statuses';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import type { Choice } from '@/core/navigation/routeTypes';

/** An entry to choose from; it is listed under its label. */
export type ChoiceRow = Choice & { label: string };

export type Source = {
  operation: string;
  method: 'GET' | 'POST';
  idField: 'id' | 'row_id';
  /** What a chosen entry is called; the list shows `name` in any case. */
  nameField: 'name' | 'sku_name';
  searched?: boolean;
  paged?: boolean;
};

const dropdown = (operation: string): Source => ({
  operation,
  method: 'GET',
  idField: 'row_id',
  nameField: 'name',
});

export const stores: Source = {
  operation: 'bring_facilities_by_hierarchy_search',
  method: 'POST',
  idField: 'id',
  nameField: 'name',
  searched: true,
  paged: true,
};

/** Where the choices of a filter's categories come from. */
export const choiceSources: Readonly<Record<string, Source>> = {
  Stores: stores,
  Users: {
    operation: 'bring_users_by_hierarchy_search',
    method: 'POST',
    idField: 'id',
    nameField: 'sku_name',
    searched: true,
  },
  Tasks: dropdown('get_user_tasks_dropdown_by_hierarchy'),
  Process: dropdown('get_user_tasks_dropdown_by_hierarchy'),
  Regions: dropdown('get_regions_dropdown_by_hierarchy'),
  States: dropdown('get_states_dropdown_by_hierarchy'),
  'Store Groups': dropdown('get_storegroups_dropdown_by_hierarchy'),
  'User Groups': dropdown('get_usergroups_dropdown_by_hierarchy'),
  Departments: dropdown('get_department_dropdown_by_hierarchy'),
};

type SourceRow = { id: number; row_id: number; name: string; sku_name: string };

export async function loadChoices(source: Source, ask: PageRequest): Promise<PageOf<ChoiceRow>> {
  const page = await requestPage(source, ask);
  if ('message' in page) {
    return { message: 'Something went wrong !!' };
  }
  const { idField, nameField } = source;
  return { ...page, rows: page.rows.map((row) => ({ id: row[idField], name: row[nameField], label: row.name })) };
}

function requestPage({ method, operation, paged }: Source, ask: PageRequest): Promise<PageOf<SourceRow>> {
  if (method === 'GET') {
    return get(operation).then(wholeListUnder('data'));
  }
  return paged
    ? post(operation, pageKeys('hierarchy', ask)).then(rowsUnder())
    : post(operation, { search_text: ask.search }).then(wholeListUnder('Data'));
}

/** Statuses that the backend keeps: those of a kind of record, with the id of an "All" put in front. */
export type StatusSource = { voucherType: string | number; all?: number };

export async function loadStatuses({ voucherType, all }: StatusSource) {
  const statuses = bareList<Status>(await get('GetStatusByVoucherType', voucherType));
  const rows = statuses.map(({ status_id, status_name }) => asRow({ id: status_id, name: status_name }));
  if (rows.length > 0 && all !== undefined) {
    rows.unshift(asRow({ id: all, name: 'All' }));
  }
  return { rows, total: rows.length };
}

const asRow = ({ id, name }: Choice): ChoiceRow => ({ id, name, label: name });
