import { get } from '@/core/backend/requests';
import { dropdown } from '@/core/backend/responses';
import { wholeSource } from '@/core/lists/pickerSources';
import * as s from '@/core/values/shape';

/** Records refer to a store, customer or reason by `parent_option_id`, its guid, and not by `id`. */
const dropdownRow = s.record({ name: s.text, parent_option_id: s.text });
export type DropdownRow = s.Of<typeof dropdownRow>;

const byGuid = { id: 'parent_option_id', label: 'name' } as const;

export const guidDropdownSource = (operation: string) =>
  wholeSource(() => get(operation, '', dropdown(dropdownRow)), byGuid);
