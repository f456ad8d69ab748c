import type { User } from '../modules/organisation/data';
import { refuse } from './responses';
import type { Tenant } from './tenants';

/** What an operation receives: the tenant copy, the signed-in user and the request's values. */
export class BackendRequest {
  constructor(
    readonly tenant: Tenant,
    private readonly caller: User | undefined,
    /** The path after the operation's name in a GET. */
    readonly parameter: string,
    readonly body: Record<string, unknown>,
  ) {}

  get user(): User {
    return this.caller ?? refuse('Sign in first');
  }

  /** The body's `voucher_type`, or else the first path parameter. */
  get voucherType() {
    return this.number('voucher_type') || Number.parseInt(this.parameter, 10) || 0;
  }

  /** A copy with some values of the body replaced. */
  with(values: Record<string, unknown>) {
    return new BackendRequest(this.tenant, this.caller, this.parameter, { ...this.body, ...values });
  }

  text(name: string) {
    return String(this.body[name] ?? '').trim();
  }

  number(name: string) {
    return Number(this.body[name] ?? 0) || 0;
  }

  /** A copy that reads the values of a nested record alone. */
  nested(name: string) {
    return new BackendRequest(this.tenant, this.caller, this.parameter, Object(this.body[name]));
  }

  list(name: string): Record<string, unknown>[] {
    const value = this.body[name];
    return Array.isArray(value) ? value : [];
  }
}

/** A returned record is sent in a success envelope, any other value as it is. `responses.ts` has the other forms. */
export type Operation = (request: BackendRequest) => unknown;

export type Operations = Record<string, Operation>;
