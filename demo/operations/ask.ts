import type { User } from '../data/organisation';
import type { Tenant } from '../tenants';

/** What an operation is asked: by whom, and with which values. */
export class Ask {
  constructor(
    readonly tenant: Tenant,
    private readonly asker: User | undefined,
    /** What follows the operation's name in the address of a GET. */
    readonly parameter: string,
    readonly body: Record<string, unknown>,
  ) {}

  get data() {
    return this.tenant.data;
  }

  get user(): User {
    if (!this.asker) throw new Refusal('Sign in first');
    return this.asker;
  }

  /** The same question with other values in its body. */
  with(values: Record<string, unknown>) {
    return new Ask(this.tenant, this.asker, this.parameter, { ...this.body, ...values });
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
export type Operations = Record<string, (ask: Ask) => unknown>;
