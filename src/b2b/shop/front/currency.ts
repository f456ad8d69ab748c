import { get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { SetGlobalConstants } from '@/core/session/session';
import * as s from '@/core/values/shape';

export async function getCompanyCurrencySymbol() {
  const result = await get('get_company_currency_for_admin', '', envelope({ guid_id: s.text }));
  if (isSuccess(result) && result.Response.guid_id) {
    SetGlobalConstants({ CurrencySymbol: '₹' });
  }
}
