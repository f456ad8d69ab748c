import { SetGlobalConstants } from '@/core/session/session';
import { get } from './requests';
import { envelope } from './responses';
import { isSuccess } from './result';
import * as s from './shape';

export async function getCompanyCurrencySymbol() {
  const result = await get('get_company_currency_for_admin', '', envelope({ guid_id: s.text }));
  if (isSuccess(result) && result.Response.guid_id) {
    SetGlobalConstants({ CurrencySymbol: '₹' });
  }
}
