import { createModuleVars, useVars } from '@/core/session/createVars';
import { jsonLoader, saver } from '@/core/session/persistence';
import * as s from '@/core/values/shape';

/** The production order in work; 0 where nothing is chosen. */
export type ProOrderData = {
  proFacilityName: string | number;
  proFacilityId: number;
  proLevelType: number;
  proOrderName: string | number;
  proOrderId: number;
  proOrderGuid: string | number;
  proBaseSKUName: string | number;
  proBaseSKUId: number;
  proFacilitySKUId: number;
  proRoutingProcessName: string | number;
  proRoutingProcessCode: string | number;
  proRoutingProcessId: number;
};
type ProductionVars = { proOrderDetails: Record<string, unknown>; proOrderData: ProOrderData };

const productionVars = createModuleVars<ProductionVars>(() => ({
  proOrderDetails: {},
  proOrderData: {
    proFacilityName: 0,
    proFacilityId: 0,
    proLevelType: 0,
    proOrderName: 0,
    proOrderId: 0,
    proOrderGuid: 0,
    proBaseSKUName: 0,
    proBaseSKUId: 0,
    proFacilitySKUId: 0,
    proRoutingProcessName: 0,
    proRoutingProcessCode: 0,
    proRoutingProcessId: 0,
  },
}));

export const { get: GetGlobalPROVariables, set: SetGlobalPROVariables } = productionVars;

/** In a render, use this instead of the getter. */
export const usePROVariables = <Selected>(select: (fields: ProductionVars) => Selected) =>
  useVars(productionVars, select);

export function SetGlobalPROOrderData(patch: Partial<ProOrderData>) {
  productionVars.assign({ proOrderData: { ...GetGlobalPROVariables().proOrderData, ...patch } });
  return true;
}

/** Loads the order from the device. */
export const SetPROGlobalVarsPROOrderData = jsonLoader('PROOrderData', s.record({}), SetGlobalPROOrderData);

/** Saves it there. */
export const SetAsyncPROOrderData = saver('PROOrderData', () => GetGlobalPROVariables().proOrderData);
