import { SetGlobalConstants } from '@/core/session/session';
import * as s from '@/core/values/shape';
import { get } from './requests';
import { envelope } from './responses';
import { isSuccess } from './result';

export async function getCompanyCurrencySymbol() {
  const result = await get('get_company_currency_for_admin', '', envelope({ guid_id: s.text }));
  if (isSuccess(result) && result.Response.guid_id) {
    SetGlobalConstants({ CurrencySymbol: '₹' });
  }
}
