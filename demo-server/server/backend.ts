/*
 * Leads a request from its path to the operation that answers it. The first part of the path
 * selects the tenant; then respond checks the database, finds the operation, checks the session
 * and runs it, in that order. Faults wrap this whole step, and refusals become ordinary replies.
 */
import { modules } from '../modules';
import { portalPage } from '../modules/portal/pages';
import { addFault, type Fault, withFaults } from './faults';
import { type Call, json, type Reply, type Service } from './http';
import { joinModules } from './module';
import { BackendRequest } from './request';
import { Refusal, toReply } from './responses';
import { openTenant, type Tenant } from './tenants';

const findRoute = joinModules(modules);

const sessionExpired = { messages: ['Please try with new Bearer Token - from Trevalo'] };

/** A tenant's backend: "APPKEY/OPERATION/PARAMETER", with any number of slashes between them. */
export const backend: Service = (path, call) => {
  // Dropping empty parts makes extra slashes harmless. Decoding comes after the split, so an
  // encoded slash stays within its part.
  const [appKey = '', operation = '', ...parameters] = path.split('/').filter(Boolean).map(decodeURIComponent);
  const tenant = openTenant(appKey);
  if (!tenant) return undefined;
  // Handled outside withFaults, so a fault can still be added while others are active.
  if (operation === '_fault') {
    addFault(tenant, JSON.parse(String(call.body)) as Fault);
    return json({ faults: tenant.faults });
  }
  if (operation === 'web') return portalPage(tenant, parameters[0] ?? '', call);
  // The work is passed as a function so that a fault can decide whether and when it runs: "lost",
  // for one, applies the operation and then drops the connection.
  return withFaults(tenant, operation, () => respond(tenant, operation, parameters.join('/'), call));
};

function respond(tenant: Tenant, operation: string, parameter: string, call: Call): Reply {
  if (call.headers.database !== tenant.databaseName) return failure(401, 'The database is not that of this company');
  const user = tenant.sessions.get(call.headers.authorization?.replace(/^Bearer /, '') ?? '');
  // A request without a body counts as one with no fields, as JSON.parse would throw on empty
  // text.
  const body = call.body.length ? (JSON.parse(String(call.body)) as Record<string, unknown>) : {};
  const request = new BackendRequest(tenant, user, parameter, body);
  const route = findRoute(operation, request);
  if ('missing' in route) return failure(404, `The demo tenant has no operation ${route.missing}`);
  if (!user && !route.isPublic) return json(sessionExpired);
  try {
    return toReply(route.run(request), call.origin);
  } catch (error) {
    // Only a refusal is an expected outcome with a message for the user. Other errors are passed
    // on to the caller.
    if (error instanceof Refusal) return failure(400, error.message);
    throw error;
  }
}

const failure = (status: number, message: string) => json({ api_status_id: status, messages: [message] });
