import { type DemoData, first, ignore, type Samples } from '@/testing/samples';
import { ordersOf } from '../../demo-server/modules/production/data';
import { type ProductionScreens, productionScreens } from './screens';

/** The context of the first order, at one of its processes. */
const atProcess = (name: string) => (data: DemoData) => {
  const order = first(ordersOf(data));
  const process = first(order.routing, (step) => step.name === name);
  const sku = first(order.skus);
  const proOrderData = {
    proFacilityName: 0,
    proFacilityId: 0,
    proFacilitySKUId: 0,
    proLevelType: 4,
    proOrderName: order.number,
    proOrderId: order.id,
    proOrderGuid: order.guid_id,
    proBaseSKUName: sku.name,
    proBaseSKUId: sku.row_id,
    proRoutingProcessName: name,
    proRoutingProcessCode: name,
    proRoutingProcessId: process.row_id,
  };
  return { production: { proOrderData } };
};

export const samples: Samples<ProductionScreens> = {
  table: productionScreens,
  app: 'production',
  user: 'manager',
  preset: atProcess('Cutting'),
  screens: {
    PROUserActions: { main: true },
    PROCommonList: [
      { name: 'orders', params: { flag: 'ProOrder', callbackHandleF: ignore } },
      {
        name: 'skus',
        params: (data) => ({
          flag: 'ProOrderItemSKU',
          proOrderGuid: first(ordersOf(data)).guid_id,
          callbackHandleF: ignore,
        }),
      },
    ],
    PROProcessSession: [
      { name: 'start', main: true },
      { name: 'end', preset: atProcess('Stitching') },
      { name: 'pending', preset: atProcess('Packing') },
    ],
  },
};
