import { currentUser } from '@/core/session/session';
import * as s from '@/core/values/shape';

export const binRecord = s.roundTrip({ binId: s.text, name: s.text, area: s.text });
export type BinRecord = s.Of<typeof binRecord>;

/** The fields that name the user's store in a bin operation. */
export function storeFields() {
  const { StoreGuid, CompanyCode } = currentUser();
  return { facility_guid: StoreGuid, company_code: CompanyCode };
}
