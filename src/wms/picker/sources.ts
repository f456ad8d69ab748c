import { get, post, type Reader } from '@/core/backend/requests';
import { asPage, type PageOf, pageOf } from '@/core/backend/responses';
import { messagesOf } from '@/core/backend/result';
import { rowOf } from '@/core/constants/documentTable';
import { EnumTypes } from '@/core/constants/enums';
import * as options from '@/core/constants/voucherOptions';
import { byName, byRowId, idAndName, type PickerSource, pagedSource, rowIdAndName } from '@/core/lists/pickerSources';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import { loadNextStatuses } from '@/core/statuses/statuses';
import type { Choice } from '@/core/values/choice';
import * as s from '@/core/values/shape';

const { VOUCHER_TYPE } = EnumTypes;

/** What the opener knows of its document. Each list reads only what it needs; a missing id counts as 0. */
export type PickerContext = {
  voucherType?: number;
  currentStatusId?: number;
  /** The document's `row_id`. */
  voucherId?: number;
  partnerId?: number;
  secondaryPartnerId?: number;
  pickFromId?: number;
  deliveryToId?: number;
  /** The side being picked: 0 organisation, 1 partner. */
  pickDeliveryType?: number;
  /** The type of the source documents. */
  refType?: number;
};

const rowIdAndValue = { ...rowIdAndName, value: s.text };

const failed = 'Something went wrong !!';

/** A page whose failure shows the warehouse's fixed text. */
function rowsOf<Row extends s.Fields>(row: Row, key = 'Data'): Reader<PageOf<s.Of<Row>>> {
  return (result) => {
    const page = pageOf(row, key)(result);
    return 'failed' in page ? { ...page, reason: failed } : page;
  };
}

const onlyPage = <Row>(rows: readonly Row[]) => ({ rows: [...rows], total: rows.length });

/** The same for an operation that takes no page number, whatever total it announces. */
function allRowsOf<Row extends s.Fields>(row: Row, key = 'Data'): Reader<PageOf<s.Of<Row>>> {
  return (result) => {
    const page = rowsOf(row, key)(result);
    return 'failed' in page ? page : onlyPage(page.rows);
  };
}

/** The backend says why there is nowhere to deliver to. */
const destinations: Reader<PageOf<Choice>> = (result) => {
  const page = rowsOf(idAndName)(result);
  const [reason] = messagesOf(result.Response);
  if ('failed' in page) return { ...page, reason: reason || page.reason };
  return reason && page.rows.length === 0 ? { failed: 'refused', reason } : page;
};

const common = (request: PageRequest, { voucherType = 0 }: PickerContext) => ({
  ...pageKeys('general', request),
  voucher_type: voucherType,
});

const parties = ({ partnerId = 0, secondaryPartnerId = 0, pickFromId = 0, deliveryToId = 0 }: PickerContext) => ({
  partner_id: partnerId,
  secondary_partner_id: secondaryPartnerId,
  from_facility_id: pickFromId,
  to_facility_id: deliveryToId,
});

const saleOrderPartner = ({ voucherType, pickDeliveryType, partnerId = 0 }: PickerContext) =>
  voucherType === VOUCHER_TYPE.voucher_sales_order && { partner_id: pickDeliveryType === 1 ? partnerId : 0 };

const grnPartner = ({ voucherType, partnerId = 0 }: PickerContext) =>
  voucherType === VOUCHER_TYPE.voucher_GRN && { partner_id: partnerId };

const namedRows = (operation: string, context: PickerContext, fields?: object | false) =>
  pagedSource((request) => post(operation, { ...common(request, context), ...fields }, rowsOf(idAndName)), byName);

const rulesBetweenParties = (operation: string, key: string) => (context: PickerContext) =>
  pagedSource(
    (request) => post(operation, { ...common(request, context), ...parties(context) }, rowsOf(rowIdAndName, key)),
    byRowId,
  );

const margins = rulesBetweenParties('availiable_facility_margins_list', 'data');

const table = (rows: readonly Choice[]) => pagedSource(async () => onlyPage(rows), byName);

/**
 * The lists of the warehouse picker, by the key that the opener passes as `pageTitle`. Only the backend searches: a
 * list whose request has no search text is always shown whole.
 */
export const sources = {
  Status: ({ voucherType = 0, currentStatusId = 0, voucherId = 0 }) =>
    pagedSource(
      async () => {
        const page = asPage(await loadNextStatuses(voucherType, currentStatusId, voucherId));
        if (!('failed' in page) && page.rows.length > 0) return page;
        return { failed: 'failed' in page ? page.failed : 'refused', reason: `No data found !! / ${failed}` };
      },
      { id: 'status_id', label: 'status_name' },
    ),
  Partner: (context) => namedRows('load_partners_by_group', context),
  'Secondary Partner': (context) =>
    namedRows('secondary_partners_list_by_primary_id', context, { partner_id: context.partnerId ?? 0 }),
  'Pick From': (context) =>
    namedRows('b2b_voucher_get_facilities', context, saleOrderPartner(context) || grnPartner(context)),
  'Delivery To': (context) => {
    const { pickDeliveryType = 0, pickFromId = 0 } = context;
    const operation = pickDeliveryType > 0 ? 'b2b_voucher_get_customer_facilities' : 'b2b_voucher_get_facilities';
    return pagedSource(
      (request) => post(operation, { ...common(request, context), ...saleOrderPartner(context) }, destinations),
      { ...byName, refuse: ({ id }) => (id === pickFromId ? 'Select other than pick from facility!!' : undefined) },
    );
  },
  RefList: (context) =>
    pagedSource(
      (request) =>
        post(
          'sale_order_search_data',
          { ...common(request, context), reference_type: context.refType ?? 0 },
          rowsOf({ id: s.number, number: s.text }, 'data'),
        ),
      { id: 'id', label: 'number' },
    ),
  'Markdown Margin': margins,
  'Product Group Margin': margins,
  'Facility Margin': margins,
  'Partner Group Margin': margins,
  'Batch Margin': margins,
  Charges: rulesBetweenParties('BringMarginRuleDetailsByFacilities', 'Data'),
  'Preferred Logistics': () =>
    pagedSource(
      (request) => post('BringAvailableTransporters', pageKeys('general', request), rowsOf(idAndName)),
      byName,
    ),
  'Charge Rule': ({ voucherType = 0 }) =>
    pagedSource(
      () => post('BringChargesDefinitionByType', { voucher_type: voucherType, row_id: 1 }, allRowsOf(rowIdAndName)),
      byRowId,
    ),
  Brand: () =>
    pagedSource(() => get('get_available_brands', '', allRowsOf(rowIdAndValue, 'list')), {
      id: 'row_id',
      label: 'value',
    }),
  'Transaction Type': () =>
    pagedSource(() => get('GetVoucherCurrentNumber', '', allRowsOf(rowIdAndValue, 'list')), {
      id: 'row_id',
      label: ({ name, value }) => name || value,
    }),
  Batch: () =>
    pagedSource(
      ({ search }) => post('AvailableBatchMastersBySearchText', { search_text: search }, allRowsOf(idAndName)),
      byName,
    ),
  'Create Using': ({ voucherType = 0 }) => {
    const rows = rowOf(options.CREATE_USING, voucherType);
    return rows ? table(rows) : undefined;
  },
  'STO Type': () => table(options.STO_TYPE),
  'Transaction For': () => table(options.TRANSACTION_FOR_TYPE),
  'Product Type': () => table(options.PRODUCT_TYPE),
  'Margin Rule For': () => table(options.MARGIN_RULE_FOR),
  'NET SP to get NET RATE': () => table(options.VOUCHER_TAX_TYPE),
  'Raise PO By': () => table(options.RAISE_PO_BY),
  'Shipment Mode': () => table(options.SHIPMENT_MODE),
  'Shipment Type': () => table(options.SHIPMENT_TYPE),
  'Payment Mode': () => table(options.PAYMENT_MODE),
  'Payment Terms': () => table(options.PAYMENT_TERMS),
  // The backend has no list for these.
  'File Type': () => undefined,
  Season: () => undefined,
  'Purchase Ledger': () => undefined,
} satisfies Record<string, (context: PickerContext) => PickerSource | undefined>;

export type SourceName = keyof typeof sources;
