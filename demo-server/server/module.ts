import { createRandom, type Random } from './random';
import type { BackendRequest, Operation, Operations } from './request';
import type { Tenant } from './tenants';

/** What one module adds to the backend. */
export type DemoModule = {
  operations?: Operations[];
  /** Operations that need no session. */
  publicOperations?: Operations;
  /** Its kinds of `voucher_list_data` with `master_type` 1, by voucher type. */
  documentLists?: Record<number, Operation>;
  /** Its kinds of `voucher_list_data` with `master_type` 2, by voucher type. */
  masterLists?: Record<number, Operation>;
  /**
   * Its share of the operations that several modules serve, such as `GetStatusByVoucherType`. The type is the body's
   * `voucher_type`, or else the first path parameter.
   */
  byVoucherType?: Record<number, Operations>;
};

/** A request, or anything else that belongs to one tenant copy. */
export type TenantScope = { readonly tenant: Tenant };

/** Returns the accessor of a module's data, which is created once for each tenant copy, on first use. */
export function moduleData<Data>(seed: number, create: (random: Random, scope: TenantScope) => Data) {
  const byTenant = new WeakMap<Tenant, Data>();
  return ({ tenant }: TenantScope): Data => {
    const data = byTenant.get(tenant) ?? create(createRandom(seed), { tenant });
    byTenant.set(tenant, data);
    return data;
  };
}

type Route = { run: Operation; isPublic: boolean };

const listOperation = 'voucher_list_data';
const listKind = (masterType: number, type: number | string) => `master type ${masterType}, voucher type ${type}`;
const voucherKind = (type: number | string) => `voucher type ${type}`;

/** Joins modules into one router. Throws if two of them claim the same operation or the same kind of a shared one. */
export function joinModules(modules: readonly DemoModule[]) {
  /** By operation, then by kind; an operation that isn't shared has the one kind "". */
  const routes = new Map<string, Map<string, Route>>();

  function add(name: string, kind: string, run: Operation, isPublic = false) {
    const kinds = routes.get(name) ?? new Map<string, Route>();
    if (kinds.has(kind) || kinds.has('') || (!kind && kinds.size > 0)) {
      throw new Error(`Duplicate operation ${describe(name, kind)}`);
    }
    routes.set(name, kinds.set(kind, { run, isPublic }));
  }

  for (const { operations = [], publicOperations = {}, byVoucherType = {}, ...lists } of modules) {
    for (const [name, run] of operations.flatMap((group) => Object.entries(group))) add(name, '', run);
    for (const [name, run] of Object.entries(publicOperations)) add(name, '', run, true);
    for (const [type, run] of Object.entries(lists.documentLists ?? {})) add(listOperation, listKind(1, type), run);
    for (const [type, run] of Object.entries(lists.masterLists ?? {})) add(listOperation, listKind(2, type), run);
    for (const [type, group] of Object.entries(byVoucherType)) {
      for (const [name, run] of Object.entries(group)) add(name, voucherKind(type), run);
    }
  }

  return (name: string, request: BackendRequest): Route | { missing: string } => {
    const kinds = routes.get(name);
    const kind = kinds && !kinds.has('') ? kindOf(name, request) : '';
    return kinds?.get(kind) ?? { missing: describe(name, kind) };
  };
}

const kindOf = (name: string, request: BackendRequest) =>
  name === listOperation
    ? listKind(request.number('master_type'), request.voucherType)
    : voucherKind(request.voucherType);

const describe = (name: string, kind: string) => `"${name}"${kind && ` for ${kind}`}`;
