import type { User } from '../modules/organisation/data';
import type { Tenant } from './tenants';

/** What an operation is asked: by whom, and with which values. */
export class BackendRequest {
  constructor(
    readonly tenant: Tenant,
    private readonly caller: User | undefined,
    /** What follows the operation's name in the address of a GET. */
    readonly parameter: string,
    readonly body: Record<string, unknown>,
  ) {}

  get data() {
    return this.tenant.data;
  }

  get user(): User {
    if (!this.caller) throw new Refusal('Sign in first');
    return this.caller;
  }

  /** The same question with other values in its body. */
  with(values: Record<string, unknown>) {
    return new BackendRequest(this.tenant, this.caller, this.parameter, { ...this.body, ...values });
  }

  text(name: string) {
    return String(this.body[name] ?? '').trim();
  }

  number(name: string) {
    return Number(this.body[name] ?? 0) || 0;
  }
}

/** The backend's "no", with the reason that the app shows. */
export class Refusal extends Error {}

/** A record is answered with the envelope of a success, anything else as it is. */
export type Operations = Record<string, (request: BackendRequest) => unknown>;
