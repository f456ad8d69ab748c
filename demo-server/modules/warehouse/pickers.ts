/*
 * Answers the searches behind selection fields: partners, facilities, source documents and the
 * fixed master lists. Most operations collect rows and pass them through page, which cuts them
 * down to id and name and searches by name. Two of them rename the result's key with underData,
 * and two return a complete list through valueList instead.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { searchedPage } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { facilitiesOf } from '../catalogue/facilities';
import { brands } from '../catalogue/products';
import { searchOrders } from '../production/pickers';
import { warehouseOf } from './data';
import { batches, chargeRules, margins, transactionTypes, transporters } from './masters';

const { Cancelled, Rejected } = EnumTypes.VOUCHER_STATUS_TYPE;

type Row = { id: number; name: string };

/**
 * Copying only id and name keeps other fields of the masters, such as a transporter's pattern or a
 * margin's code, out of the response.
 */
const page = (request: BackendRequest, rows: readonly Row[]) =>
  searchedPage(
    request,
    rows.map(({ id, name }) => ({ id, row_id: id, name })),
    ({ name }) => [name],
  );

const underData = <Item>({ Data, total_count }: { Data: Item[]; total_count: number }) => ({ data: Data, total_count });

/**
 * The list is complete, with neither search nor paging, and the name serves as the value too.
 */
const valueList = (rows: readonly Row[]) => ({
  list: rows.map(({ id, name }) => ({ row_id: id, name, value: name })),
  total_count: rows.length,
});

/**
 * Gives undefined if no partner has the requested id. Each caller decides whether that is an error
 * or means "no partner chosen".
 */
const partnerOf = (request: BackendRequest) =>
  facilitiesOf(request).partners.find(({ id }) => id === request.number('partner_id'));

export const pickerOperations: Operations = {
  /** Only distributors have retailers. */
  secondary_partners_list_by_primary_id(request) {
    const partner = partnerOf(request) ?? refuse('There is no such partner');
    const retailers = facilitiesOf(request).partners.filter(({ kind }) => kind === 'customer');
    // Another kind of partner gets an empty page, not a refusal.
    return page(request, partner.kind === 'distributor' ? retailers : []);
  },
  /** A partner's sites if the request names one, and the company's own. */
  b2b_voucher_get_facilities(request) {
    const { warehouses, stores } = facilitiesOf(request);
    return page(request, [...(partnerOf(request)?.facilities ?? []), ...warehouses, ...stores]);
  },
  // Without a matching partner it offers the sites of all partners. Unlike
  // b2b_voucher_get_facilities, it leaves out the company's own.
  b2b_voucher_get_customer_facilities: (request) =>
    page(request, partnerOf(request)?.facilities ?? facilitiesOf(request).partners.flatMap((one) => one.facilities)),
  sale_order_search_data(request) {
    // Production orders are kept by the production module, so its own search answers for them.
    if (request.number('reference_type') === EnumTypes.VOUCHER_TYPE.plm_production_order) return searchOrders(request);
    const rows = warehouseOf(request)
      .ofType(request.number('reference_type'))
      .filter(({ header }) => header.voucher_status !== Cancelled && header.voucher_status !== Rejected)
      .map(({ header }) => ({ id: header.row_id, number: header.voucher_number }));
    return underData(searchedPage(request, rows, ({ number }) => [number]));
  },
  availiable_facility_margins_list: (request) => underData(page(request, margins)),
  BringMarginRuleDetailsByFacilities: (request) => page(request, margins),
  BringAvailableTransporters: (request) => page(request, transporters),
  BringChargesDefinitionByType: (request) => page(request, chargeRules),
  AvailableBatchMastersBySearchText: (request) => page(request, batches),
  get_available_brands: () => valueList(brands),
  // The response holds the transaction types, whatever the request asks for.
  GetVoucherCurrentNumber: () => valueList(transactionTypes),
};
