import { get, post } from '@/core/backend/requests';
import { asPage, listUnder, type PageOf, pageOf } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import { idAndName, rowIdAndName } from '@/core/lists/pickerSources';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import { loadStatuses } from '@/core/statuses/statuses';
import type { Choice } from '@/core/values/choice';
import * as s from '@/core/values/shape';

/** An entry of a filter: listed by its `label`, and shown on its chip by its `name`. */
export type ChoiceRow = Choice & { label: string };

export type Source = { load(request: PageRequest): Promise<PageOf<ChoiceRow>>; searched?: boolean };

const choiceRow = (id: number, name: string, label = name): ChoiceRow => ({ id, name, label });

/** A shape that reads the declared fields and converts them to a choice. */
function choiceFrom<Fields extends s.Fields>(fields: Fields, convert: (row: s.Of<Fields>) => ChoiceRow) {
  const read = s.record(fields);
  return (value: unknown) => convert(read(value));
}

const store = choiceFrom(idAndName, ({ id, name }) => choiceRow(id, name));
const entry = choiceFrom(rowIdAndName, ({ row_id, name }) => choiceRow(row_id, name));
const user = choiceFrom({ id: s.number, name: s.text, sku_name: s.text }, ({ id, name, sku_name }) =>
  choiceRow(id, sku_name || name, name),
);

const hierarchyList = (operation: string): Source => ({
  load: () => get(operation, '', listUnder('data', entry)).then(asPage),
});

/** The backend's choices for each filter category. */
export const choiceSources: Readonly<Record<string, Source>> = {
  Stores: {
    searched: true,
    load: (request) => post('bring_facilities_by_hierarchy_search', pageKeys('hierarchy', request), pageOf(store)),
  },
  Users: {
    searched: true,
    load: ({ search }) =>
      post('bring_users_by_hierarchy_search', { search_text: search }, listUnder('Data', user)).then(asPage),
  },
  Tasks: hierarchyList('get_user_tasks_dropdown_by_hierarchy'),
  Process: hierarchyList('get_user_tasks_dropdown_by_hierarchy'),
  Regions: hierarchyList('get_regions_dropdown_by_hierarchy'),
  States: hierarchyList('get_states_dropdown_by_hierarchy'),
  'Store Groups': hierarchyList('get_storegroups_dropdown_by_hierarchy'),
  'User Groups': hierarchyList('get_usergroups_dropdown_by_hierarchy'),
  Departments: hierarchyList('get_department_dropdown_by_hierarchy'),
};

export async function loadChoices(source: Source, request: PageRequest): Promise<PageOf<ChoiceRow>> {
  const page = await source.load(request);
  return 'failed' in page ? { ...page, reason: 'Something went wrong !!' } : page;
}

/** The backend's statuses of a kind of record. With `all`, an "All" entry of that id comes first. */
export type StatusSource = { voucherType: string | number; all?: number };

export async function loadStatusChoices({ voucherType, all }: StatusSource): Promise<PageOf<ChoiceRow>> {
  const choices = mapResult(await loadStatuses(voucherType), (statuses) => {
    const rows = statuses.map(({ status_id, status_name }) => choiceRow(status_id, status_name));
    return rows.length > 0 && all !== undefined ? [choiceRow(all, 'All'), ...rows] : rows;
  });
  return asPage(choices);
}
