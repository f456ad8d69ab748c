import { get, post } from '@/core/backend/requests';
import { asPage, dropdown, listUnder } from '@/core/backend/responses';
import { type APICallResult, success } from '@/core/backend/result';
import { type PickersOf, pickerLists } from '@/core/lists/PickerListScreen';
import { pagedSource } from '@/core/lists/pickerSources';
import type * as s from '@/core/values/shape';
import { productionOrderType } from './orderContext';
import { nestedRows, order, orderItem, person, qcProcess, qcProcessName, resource, routingProcess } from './records';

/** What the sources need from the opener. A guid is the number 0 while no order is chosen. */
export type PickerContext = {
  proOrderGuid?: string | number;
  proOrderItemSKUProcessData?: object[];
  proOrderProcessSKUData?: object[];
  orderGuid?: string | number;
  voucherType?: number;
  process_id?: number;
  sku_id?: number;
  production_position_type?: number;
};

const orderRows = <Row extends s.Declaration>(operation: string, { proOrderGuid = '' }: PickerContext, row: Row) =>
  post(operation, { guid: proOrderGuid }, listUnder('items_data', row)).then(asPage);

const passedRows = async (rows?: object[]) => asPage(success(nestedRows(rows)));

/** These lists have no reliable total, so they go on while their pages are full. */
const openEnded = <Row>(result: APICallResult<Row[]>) => ({ ...asPage(result), total: undefined });

const resources = (title: string, operation: string, { voucherType, orderGuid }: PickerContext, scope = {}) =>
  pagedSource(
    async ({ page, size }) =>
      openEnded(
        await post(
          operation,
          { type_id: voucherType, guid: orderGuid, page_number: page, page_limit: size, ...scope },
          dropdown(resource),
        ),
      ),
    { title, id: 'id', label: 'common_name' },
  );

/** By flag. Only the orders can be searched; the other sources ignore the text. */
export const sources = {
  ProOrder: () =>
    pagedSource(
      ({ search }) =>
        post(
          'sale_order_search_data',
          { search_text: search, reference_type: productionOrderType },
          listUnder('data', order),
        ).then(asPage),
      { title: 'Production Order', id: 'id', label: 'number', searchHint: 'Type an order number to search' },
    ),
  ProOrderItemSKU: (context: PickerContext) =>
    pagedSource(() => orderRows('bring_pro_order_items_drop_down', context, orderItem), {
      title: 'SKU',
      id: 'id',
      label: 'common_name',
    }),
  ProOrderSKUProcess: (context: PickerContext) =>
    pagedSource(() => passedRows(context.proOrderItemSKUProcessData), {
      title: 'Routing Process',
      id: 'row_id',
      label: ({ status_message, common_name }) => `${status_message}(${common_name})`,
    }),
  ProOrderProcess: (context: PickerContext) =>
    pagedSource(() => orderRows('bring_pro_order_process_drop_down', context, routingProcess), {
      title: 'Routing Process',
      id: 'row_id',
      label: 'common_name',
    }),
  ProOrderProcessSKU: (context: PickerContext) =>
    pagedSource(() => passedRows(context.proOrderProcessSKUData), { title: 'SKU', id: 'row_id', label: 'common_name' }),
  ProOrderQCProcess: () =>
    pagedSource(() => post('bring_pro_qc_processes', {}, dropdown(qcProcess)).then(asPage), {
      title: 'QC Process',
      id: 'id',
      label: qcProcessName,
    }),
  ProOrderUser: () =>
    pagedSource(() => get('get_available_users', '', listUnder('list', person)).then(asPage), {
      title: 'User',
      id: 'row_id',
      label: 'value',
    }),
  ProOrderUserList: ({ process_id, sku_id, production_position_type, ...context }: PickerContext) =>
    resources('User', 'bring_tailoring_order_user_list', context, { process_id, sku_id, production_position_type }),
  ProOrderMachineList: (context: PickerContext) => resources('Machine', 'bring_tailoring_order_machine_list', context),
};

export const PROCommonList = pickerLists({
  PROCommonList: {
    keyedBy: 'flag',
    searchPlaceholder: ({ pageTitle = '' }) => `${pageTitle} Search.. `,
    autoFocus: false,
    sources,
  },
});

declare global {
  namespace ReactNavigation {
    interface Pickers extends PickersOf<typeof PROCommonList> {}
  }
}
