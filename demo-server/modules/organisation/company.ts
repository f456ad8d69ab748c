import type { TenantScope } from '../../server/module';
import type { BackendRequest } from '../../server/request';
import { refuse } from '../../server/responses';

/** An app key such as "demo-bpm-external" signs in as the company whose stock is kept in an external system. */
export const companyCodeOf = ({ tenant }: TenantScope) => (tenant.appKey.includes('-external') ? 'KANDREL' : 'DUNVALE');

/** Refuses a request whose `company_code` isn't the tenant's. */
export function requireCompany(request: BackendRequest) {
  if (request.text('company_code') !== companyCodeOf(request)) refuse('There is no such company');
}
