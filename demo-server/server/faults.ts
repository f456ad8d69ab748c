import { setTimeout as wait } from 'node:timers/promises';
import { json, type Reply } from './http';
import type { Tenant } from './tenants';

/** A fault that a test asked for. It holds for `times` requests, or until the kind "none" ends all faults. */
export type Fault = {
  kind: 'revoke' | 'delay' | 'refuse' | 'garbage' | 'hang' | 'none';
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

/** Answers a request, or does what the fault that waits for it says. */
export async function afterFault(tenant: Tenant, operation: string, answer: () => Reply): Promise<Reply> {
  const fault = tenant.faults.find(({ operation: only, times = 0 }) => times > 0 && (!only || only === operation));
  if (!fault) return answer();
  fault.times = (fault.times ?? 1) - 1;
  if (fault.kind === 'hang') return new Promise(() => {});
  if (fault.kind === 'garbage') return { status: 502, type: 'text/html', body: '<h1>Bad gateway</h1>' };
  if (fault.kind === 'refuse') {
    const messages = fault.messages ?? ['The server is being maintained', 'Try again later'];
    return json({ api_status_id: 500, status_message: messages[0], messages });
  }
  await wait(fault.ms ?? 1000);
  return answer();
}
