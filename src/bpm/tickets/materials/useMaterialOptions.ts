import { get } from '@/core/backend/requests';
import { dropdown } from '@/core/backend/responses';
import { success } from '@/core/backend/result';
import { useRequest } from '@/core/backend/useRequest';
import { idAndName } from '@/core/lists/pickerSources';
import type { Choice } from '@/core/values/choice';
import * as s from '@/core/values/shape';
import { pleaseSelect } from './materialDraft';

const categoryList = s.record({ list_model: s.list(idAndName) });

const loadUnits = () => get('GetAvailableUOMs', '', dropdown(idAndName));

/** The rows count whatever the response's status. */
const loadCategories = () =>
  get('GetAvailableCategories', '', ({ Response }) => success(categoryList(Response).list_model));

const withPrompt = (rows: Choice[] = []) => (rows.length > 0 ? [pleaseSelect, ...rows] : []);

export type MaterialOptions = ReturnType<typeof useMaterialOptions>;

/** The categories and units of the material forms, each starting with "Please Select". */
export function useMaterialOptions() {
  const units = useRequest(loadUnits);
  const categories = useRequest(loadCategories);
  return {
    units: withPrompt(units.data),
    categories: withPrompt(categories.data),
    /** Call when a form opens, so that one failed request doesn't leave its chooser empty for good. */
    reloadMissing() {
      for (const list of [units, categories]) {
        if (!list.isLoading && !list.data?.length) list.reload();
      }
    },
  };
}
