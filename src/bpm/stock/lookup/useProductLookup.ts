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

type Action = 'search' | 'print';

/** The code of a product look-up and its two actions. An action that has worked is disabled until the code changes. */
export function useProductLookup({ navigation, route }: ScreenProps<'SKUSearch' | 'ProductSearch'>) {
  const { flag, type } = route.params ?? {};
  const [entry, setEntry] = useState<{ code: string; used: Action[] }>({ code: '', used: [] });
  const { code, used } = entry;
  const searching = useSubmit();
  const printing = useSubmit();

  async function openTasks() {
    const result = await post(
      'bring_product_details_by_search_text',
      { company_code: currentUser().CompanyCode, search_text: code.trim() },
      envelope({ row_id: s.number, guid_id: s.text }),
    );
    if (!navigation.isFocused()) return false;
    if (isSuccess(result)) {
      const dataRow = { name: code, row_id: result.Response.row_id, guid_id: result.Response.guid_id };
      go('BPMTasksCalendar', { params: { title: code, flag: 'launched_product', statusId: 1, type, dataRow } });
    } else if (result.cause === 'refused') navigation.replace('DeviceNotFound', { searchingFor: code });
    else toast(result.StatusMessage);
    return isSuccess(result);
  }

  async function search() {
    if (flag === 'Launched Products' || flag === 'Visits') return openTasks();
    go('BPMProductDetails', { params: { barcode: code.trim(), fromFlag: 'scan' } });
    return true;
  }

  async function run(action: Action, work: () => Promise<boolean>) {
    if (!code.trim() || !(await work())) return;
    setEntry((now) => (now.code === code ? { code, used: [...now.used, action] } : now));
  }

  return {
    code,
    setCode: (next: string) => setEntry({ code: next, used: [] }),
    isDisabled: (action: Action) => !code || used.includes(action),
    search: { busy: searching.busy, onPress: () => searching.submit(() => run('search', search)) },
    print: { busy: printing.busy, onPress: () => printing.submit(() => run('print', printSampleLabel)) },
  };
}
