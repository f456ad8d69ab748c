import { loadForm, optionsOf } from '@/bpm/dynamicForm/public';
import { get, post } from '@/core/backend/requests';
import { asPage, dropdown, listUnder } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import { type PickersOf, pickerLists } from '@/core/lists/PickerListScreen';
import { byName, idAndName, type PickerSource, pagedSource, wholeSource } from '@/core/lists/pickerSources';
import * as s from '@/core/values/shape';
import { guidDropdownSource } from '../dropdownRow';
import type { RecordScreens } from '../screens';

type Params = RecordScreens['BPMAdminLOSCommonList'];

const fieldOptions = ({ dynamicLOSFormId = 0, attributeId = 0 }: Params) =>
  wholeSource(async () => mapResult(await loadForm(dynamicLOSFormId), ({ fields }) => optionsOf(fields, attributeId)), {
    id: 'Value',
    label: 'Text',
  });

const userStores = wholeSource(
  () => get('get_all_facilities_for_user', '', listUnder('Data', { ...idAndName, guid_id: s.text })),
  byName,
);

/** The backend searches the forms, but doesn't page them. */
const forms = pagedSource(
  async ({ search }) =>
    asPage(await post('bring_los_dynamic_form_by_searchtext', { search_text: search }, dropdown(idAndName))),
  byName,
);

/** Adds the opener's `attributeId` to every row, unless it passed `fromPage`. */
const tagged = <Row extends object>(
  source: PickerSource<Row>,
  { fromPage, attributeId = 0 }: Params,
): PickerSource<Row> => ({
  ...source,
  async load(request) {
    const page = await source.load(request);
    if (fromPage || 'failed' in page) return page;
    return { ...page, rows: page.rows.map((option) => ({ ...option, row: { ...option.row, attributeId } })) };
  },
});

const titled =
  <Row extends object>(title: string, source: PickerSource<Row>) =>
  (params: Params) =>
    tagged({ ...source, title }, params);

export const MissedSalePicker = pickerLists({
  BPMAdminLOSCommonList: {
    keyedBy: 'flag',
    searchPlaceholder: 'Search..',
    sources: {
      DynamicFields: (params) => tagged(fieldOptions(params), params),
      Customer: titled('Customer', guidDropdownSource('get_dropdown_customer')),
      Store: titled('Store', userStores),
      ProductCategory: titled('Product Category', guidDropdownSource('get_dropdown_categories')),
      LOSReason: titled('LOS Reason', guidDropdownSource('get_dropdown_reason_for_los')),
      LOSType: titled('LOS Type', forms),
    },
  },
});

declare global {
  namespace ReactNavigation {
    interface Pickers extends PickersOf<typeof MissedSalePicker> {}
  }
}
