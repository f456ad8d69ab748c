import { type Failure, firstMessage } from '@/core/backend/result';
import { settings } from '@/settings';

const stockSystem = new Map([[settings.externalStockCompany, 'YTR']]);

/** By company code, the external system that each look-up is passed on to. */
const externalSystems = {
  inventory: stockSystem,
  damage: new Map([...stockSystem, [settings.externalDamageCompany, 'QMS']]),
};

/** The text for a failed stock look-up. Only an external system's reason is shown. */
export function stockFailure(lookup: keyof typeof externalSystems, companyCode: string, { Response }: Failure) {
  const system = externalSystems[lookup].get(companyCode);
  return system ? `From ${system}: ${firstMessage(Response)}` : 'Something went wrong !!';
}
