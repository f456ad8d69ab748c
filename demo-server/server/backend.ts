import { resolve } from 'node:path';
import { openOperations, operations } from '../modules';
import { addFault, type Fault, withFaults } from './faults';
import { type Call, folder, here, json, type Reply, type Service } from './http';
import { BackendRequest, Refusal } from './request';
import { openTenant, type Tenant } from './tenants';

const portalPage = folder(resolve(__dirname, '../modules/portal'));

const sessionIsOver = { messages: ['Please try with new Bearer Token - from Trevalo'] };

/** A tenant's backend: "APPKEY/OPERATION/PARAMETER", however many slashes stand between them. */
export const backend: Service = (path, call) => {
  const [appKey = '', operation = '', ...parameters] = path.split('/').filter(Boolean).map(decodeURIComponent);
  const tenant = openTenant(appKey);
  if (!tenant) return undefined;
  if (operation === '_fault') {
    addFault(tenant, JSON.parse(String(call.body)) as Fault);
    return json({ faults: tenant.faults });
  }
  if (operation === 'web') return portalPage(parameters[0] === 'sign-in' ? 'sign-in.html' : 'page.html', call);
  return withFaults(tenant, operation, () => answer(tenant, operation, parameters.join('/'), call));
};

function answer(tenant: Tenant, operation: string, parameter: string, call: Call): Reply {
  const user = tenant.sessions.get(call.headers.authorization?.replace(/^Bearer /, '') ?? '');
  const handler = openOperations[operation] ?? operations[operation];
  if (call.headers.database !== tenant.databaseName) return refuse(401, 'The database is not that of this company');
  if (!user && !openOperations[operation]) return json(sessionIsOver);
  if (!handler) return refuse(404, `The demo tenant has no operation "${operation}"`);
  try {
    const body = call.body.length ? (JSON.parse(String(call.body)) as Record<string, unknown>) : {};
    return reply(handler(new BackendRequest(tenant, user, parameter, body)), call.origin);
  } catch (error) {
    if (error instanceof Refusal) return refuse(400, error.message);
    throw error;
  }
}

const refuse = (status: number, message: string) => json({ api_status_id: status, messages: [message] });

/** Records get the envelope that the app tests; lists, texts and truth values travel bare. */
function reply(value: unknown, origin: string): Reply {
  const isRecord = typeof value === 'object' && value !== null && !Array.isArray(value);
  const { body, ...rest } = json(isRecord ? { api_status_id: 200, status_message: 'Success', ...value } : value);
  return { ...rest, body: String(body).replaceAll(here, origin) };
}
