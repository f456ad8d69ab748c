import { post } from '@/core/backend/requests';
import { asPage, listUnder, pageOf } from '@/core/backend/responses';
import { familyOf } from '@/core/navigation/family';
import { go } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';
import { type Target, TargetList, type TargetListSettings } from './TargetList';

const memberRow = s.record({ id: s.number, sku_name: s.text, code: s.text, image_url: s.text });
const storeRow = s.record({ row_id: s.number, name: s.text, code: s.text, email: s.text, image_url: s.text });

function member(value: unknown): Target {
  const { id, sku_name, code, image_url } = memberRow(value);
  return { id, name: sku_name, picture: image_url, lines: [code] };
}

function store(value: unknown): Target {
  const { row_id, name, code, email, image_url } = storeRow(value);
  return {
    id: row_id,
    name,
    picture: image_url,
    lines: [
      ['Code :', code],
      ['Mail :', email],
    ],
  };
}

export const TeamOrStoreList = familyOf<TargetListSettings, { route: { name: string } }>(TargetList, {
  BPMAdminTeamList: {
    title: 'Team',
    flag: 'Team',
    load: ({ search }) =>
      post('bring_users_by_hierarchy_search', { search_text: search }, listUnder('Data', member)).then(asPage),
    search: { placeholder: 'Search by name/code ...', on: 'submit' },
    open: ({ id, name }) => go('BPMAdminShiftList', { UserId: id, flag: 'TeamShifts', userName: name }),
  },
  BPMAdminStoresList: {
    title: 'Stores',
    flag: 'Stores',
    // The operation takes no field of the filter.
    load: ({ page, size, search }) =>
      post(
        'bring_hierarchy_facilities_by_search',
        { page_number: page, page_limit: size, search_text: search },
        pageOf(store),
      ),
    filterScreen: 'BPMAdminStoreOrTeamListFilter',
  },
});
