import { setTimeout as wait } from 'node:timers/promises';
import { json, type Reply } from './http';
import type { Tenant } from './tenants';

/** A fault injected by a test. It applies to `times` requests, or until the kind "none" clears all faults. */
export type Fault = {
  /**
   * - revoke: ends all sessions
   * - delay: responds after `ms`
   * - refuse: refuses with `messages`, without running the operation
   * - garbage: a gateway's HTML error page
   * - hang: never responds
   * - lost: runs the operation, then drops the connection
   * - nulls: empty texts and lists arrive as null, whole responses too, and whole numbers as text; combines with the other kinds
   */
  kind: 'revoke' | 'delay' | 'refuse' | 'garbage' | 'hang' | 'lost' | 'nulls' | 'none';
  /** Only this operation fails; otherwise all do. */
  operation?: string;
  ms?: number;
  messages?: string[];
  times?: number;
};

export function addFault(tenant: Tenant, fault: Fault) {
  if (fault.kind === 'revoke') tenant.sessions.clear();
  else if (fault.kind === 'none') tenant.faults = [];
  else tenant.faults.push({ ...fault, times: fault.times ?? Number.POSITIVE_INFINITY });
}

/** Runs an operation under the faults that apply to it. */
export async function withFaults(tenant: Tenant, operation: string, run: () => Reply): Promise<Reply> {
  const take = (matches: (fault: Fault) => boolean) => {
    const fault = tenant.faults.find((one) => one.times && (one.operation ?? operation) === operation && matches(one));
    if (fault?.times) fault.times -= 1;
    return fault;
  };
  const fault = take(({ kind }) => kind !== 'nulls');
  if (fault?.kind === 'hang') return new Promise(() => {});
  if (fault?.kind === 'garbage') return { status: 502, type: 'text/html', body: '<h1>Bad gateway</h1>' };
  if (fault?.kind === 'refuse') {
    const messages = fault.messages ?? ['The server is being maintained', 'Try again later'];
    return json({ api_status_id: 500, status_message: messages[0], messages });
  }
  if (fault?.kind === 'lost') return { ...run(), isCutOff: true };
  if (fault?.kind === 'delay') await wait(fault.ms ?? 1000);
  const reply = run();
  const hasNulls = reply.type === 'application/json' && take(({ kind }) => kind === 'nulls');
  return hasNulls ? { ...reply, body: withNulls(String(reply.body)) } : reply;
}

function withNulls(body: string): string {
  const response: unknown = JSON.parse(body);
  // Some operations wrap their JSON in a string.
  if (typeof response === 'string') return /^[[{]/.test(response) ? JSON.stringify(withNulls(response)) : body;
  return JSON.stringify(response, (key, value: unknown) => {
    if (key === 'api_status_id') return value;
    if (value === '' || (Array.isArray(value) && value.length === 0)) return null;
    return Number.isInteger(value) ? String(value) : value;
  });
}
