/*
 * Tells the app which addresses and settings belong to its app key. The addresses start with the
 * origin that the client used, so they can be reached from wherever it runs.
 */
import { withFaults } from './faults';
import { json, type Service } from './http';
import { openTenant } from './tenants';

const encodeTwice = (text: string) => btoa(btoa(text));

/** Resolves an app key to its tenant's configuration. */
export const configuration: Service = (path, call) => {
  if (path !== 'bring_app_config') return undefined;
  const { secret_code: appKey } = JSON.parse(String(call.body)) as { secret_code: string };
  const tenant = openTenant(appKey);
  // The failure is in the body only; the HTTP status stays 200. Faults belong to a tenant, so none
  // can apply here.
  if (!tenant) return json({ api_status_id: 404, status_message: `No company uses the app key "${appKey}"` });

  const address = `${call.origin}/t/${tenant.appKey}/`;
  return withFaults(tenant, path, () =>
    json({
      api_status_id: 200,
      status_message: 'Success',
      DatabaseName: tenant.databaseName,
      OAuth: encodeTwice('CL'),
      App_Key: tenant.appType,
      App_Secret: tenant.interfaceType,
      Brand_Key: encodeTwice(address),
      Brand_Secret: encodeTwice(`${address}web/sign-in`),
      Sub_Domain: encodeTwice('demo'),
      LOGO_URL: `${call.origin}/pictures/logo.png`,
      Caption: 'Clothes for every day',
      Company_Name: 'Dunvale Stores',
    }),
  );
};
