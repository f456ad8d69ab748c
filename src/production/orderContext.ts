import { EnumTypes } from '@/core/constants/enums';
import type { Order, OrderItem, RoutingProcess } from './records';
import { type ProOrderData, SetAsyncPROOrderData, SetGlobalPROOrderData, usePROVariables } from './variables';

export const productionOrderType = EnumTypes.VOUCHER_TYPE.plm_production_order;

/** What the operator records work against, and which of the home's rows that needs. */
export const levels = [
  { id: 1, name: 'Order', hasProcess: false, hasSku: false },
  { id: 2, name: 'SKU', hasProcess: false, hasSku: true },
  { id: 3, name: 'Process', hasProcess: true, hasSku: false },
  { id: 4, name: 'Process - SKU', hasProcess: true, hasSku: true },
] as const;

/** The current level, order, process and SKU. An unset field is the number 0, names too, and is sent that way. */
export const useOrderContext = () => usePROVariables((production) => production.proOrderData);

type Patch = Partial<ProOrderData>;

/** Changes the context, now and for the next launch. */
export function updateContext(patch: Patch) {
  SetGlobalPROOrderData(patch);
  void SetAsyncPROOrderData();
}

const noSku: Patch = { proBaseSKUName: 0, proBaseSKUId: 0 };
const noProcess: Patch = { proRoutingProcessCode: 0, proRoutingProcessName: 0, proRoutingProcessId: 0 };

export const orderPatch = ({ number, id, guid_id }: Order): Patch => ({
  proOrderName: number,
  proOrderId: id,
  proOrderGuid: guid_id,
  ...noProcess,
  ...noSku,
});

export const processPatch = ({ common_name, row_id }: RoutingProcess): Patch => ({
  proRoutingProcessCode: common_name,
  proRoutingProcessName: common_name,
  proRoutingProcessId: row_id,
  ...noSku,
});

/** The base SKU is the row's `id`, not its `variant_sku_id` or `row_id`. */
export const skuPatch = ({ common_name, id }: OrderItem): Patch => ({ proBaseSKUName: common_name, proBaseSKUId: id });

/** Such as "PRO-2601 · Cutting", for the header of a screen that uses the context. */
export const contextCaption = ({ proOrderName, proRoutingProcessName }: ProOrderData) =>
  [proOrderName, proRoutingProcessName].filter(Boolean).join(' · ');
