import { useState } from 'react';
import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { useSubmit } from '@/core/backend/useSubmit';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { currentUser } from '@/core/session/session';
import * as s from '@/core/values/shape';
import { toast } from '@/platform/feedback';
import { printSampleLabel } from './printSampleLabel';
import { useCodeSearch } from './useCodeSearch';

type Action = 'search' | 'print';

/** The code of a product look-up and its two actions. An action that has worked is disabled until the code changes. */
export function useProductLookup({ navigation, route }: ScreenProps<'SKUSearch' | 'ProductSearch'>) {
  const { flag, type } = route.params ?? {};
  const [entry, setEntry] = useState<{ code: string; used: Action[] }>({ code: '', used: [] });
  const { code, used } = entry;
  const printing = useSubmit();
  const lookup = useCodeSearch(async (wanted, isCurrent) => {
    const opensTasks = flag === 'Launched Products' || flag === 'Visits';
    if (opensTasks && !(await openTasks(wanted, isCurrent))) return;
    if (!opensTasks) go('BPMProductDetails', { params: { barcode: wanted.trim(), fromFlag: 'scan' } });
    markUsed('search', wanted);
  });

  async function openTasks(wanted: string, isCurrent: () => boolean) {
    const result = await post(
      'bring_product_details_by_search_text',
      { company_code: currentUser().CompanyCode, search_text: wanted.trim() },
      envelope({ row_id: s.number, guid_id: s.text }),
    );
    if (!isCurrent() || !navigation.isFocused()) return false;
    if (isSuccess(result)) {
      const dataRow = { name: wanted, row_id: result.Response.row_id, guid_id: result.Response.guid_id };
      go('BPMTasksCalendar', { params: { title: wanted, flag: 'launched_product', statusId: 1, type, dataRow } });
    } else if (result.cause === 'refused')
      navigation.replace('DeviceNotFound', { searchingFor: wanted, reason: result.reason });
    else toast(result.StatusMessage);
    return isSuccess(result);
  }

  async function print() {
    if (code.trim() && (await printSampleLabel())) markUsed('print', code);
  }

  const markUsed = (action: Action, wanted: string) =>
    setEntry((now) => (now.code === wanted ? { ...now, used: [...now.used, action] } : now));

  return {
    field: {
      onChange(next: string) {
        lookup.setCode(next);
        setEntry({ code: next, used: [] });
      },
      onSubmit: lookup.search,
    },
    isDisabled: (action: Action) => !code || used.includes(action),
    search: { busy: lookup.busy, onPress: () => lookup.search() },
    print: { busy: printing.busy, onPress: () => printing.submit(print) },
  };
}
