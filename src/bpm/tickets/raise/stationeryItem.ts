import { EnumTypes } from '@/core/constants/enums';
import type { UserData } from '@/core/session/user';
import { firstNotes, type MaterialDraft } from '../materials/materialDraft';

/** A line of a stationery request that hasn't been raised yet. */
export const stationeryItem = (
  { sku, required, unit }: MaterialDraft,
  user: Pick<UserData, 'UserId' | 'UserName'>,
) => ({
  notes: firstNotes(user),
  required_quantity: required,
  sku_row_id: sku.row_id,
  status_id: EnumTypes.MAINTENANCE_RAW_STATUS.Approved,
  the_sku: sku.email,
  the_sku_name: sku.name,
  uom: unit.name,
  uom_id: unit.id,
});

export type StationeryItem = ReturnType<typeof stationeryItem>;

/** The insert reads the unit, the name and the code under other keys than the line has them. */
export const sentItem = (item: StationeryItem) => ({
  ...item,
  uom_row_id: item.uom_id,
  description: item.the_sku_name,
  category: item.the_sku,
});
