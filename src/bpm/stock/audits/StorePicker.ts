/*
 * Defines two store pickers under one screen name, told apart by `flag`: one asks the backend for
 * matches to each search, the other loads the user's whole list at once.
 */
import { get, post } from '@/core/backend/requests';
import { asPage, listUnder } from '@/core/backend/responses';
import { type PickersOf, pickerLists } from '@/core/lists/PickerListScreen';
import { byName, idAndName, pagedSource, wholeSource } from '@/core/lists/pickerSources';
import { pageKeys } from '@/core/lists/usePagedList';
import * as s from '@/core/values/shape';

/**
 * Shared by both sources; `guid_id` is added because Facility uses it as the id of a choice.
 */
const stores = listUnder('Data', { ...idAndName, guid_id: s.text });

export const StorePicker = pickerLists({
  BPMAdminAuditCommonList: {
    keyedBy: 'flag',
    searchPlaceholder: 'Search..',
    coversRefresh: true,
    sources: {
      // Only the first page of matches is listed; the search finds the others.
      Facility: pagedSource(
        async (request) =>
          asPage(await post('bring_facilities_by_hierarchy_search', pageKeys('hierarchy', request), stores)),
        { id: 'guid_id', label: 'name' },
      ),
      Store: wholeSource(() => get('get_all_facilities_for_user', '', stores), byName),
    },
  },
});

declare global {
  namespace ReactNavigation {
    // Merges the picker types into the global interface, derived from the definition above, so a
    // new source needs no second entry here.
    interface Pickers extends PickersOf<typeof StorePicker> {}
  }
}
