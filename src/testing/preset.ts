import { POSTAPICALL } from '@/core/backend/requests';
import { isSuccess } from '@/core/backend/result';
import { SetGlobalVariables } from '@/core/session/variables';
import { SetGlobalPOSVariables } from '@/pos/variables';
import { SetGlobalB2BVariables } from '@/product/portal/variables';
import { SetGlobalPROVariables } from '@/production/variables';

/** What earlier screens would have left behind: module variables, and writes such as the lines of a cart. */
export type Preset = {
  module?: Parameters<typeof SetGlobalVariables>[0];
  pos?: Parameters<typeof SetGlobalPOSVariables>[0];
  b2b?: Parameters<typeof SetGlobalB2BVariables>[0];
  production?: Parameters<typeof SetGlobalPROVariables>[0];
  /** Posted in order, as the signed-in user. */
  writes?: readonly (readonly [operation: string, body: object])[];
};

/** For tests. Rejects when a write is refused. */
export async function applyPreset({ module, pos, b2b, production, writes = [] }: Preset) {
  if (module) SetGlobalVariables(module);
  if (pos) SetGlobalPOSVariables(pos);
  if (b2b) SetGlobalB2BVariables(b2b);
  if (production) SetGlobalPROVariables(production);
  for (const [operation, body] of writes) {
    const result = await POSTAPICALL(operation, JSON.stringify(body));
    if (!isSuccess(result) && result.cause !== 'unrecognised') throw new Error(`${operation}: ${result.StatusMessage}`);
  }
}
