import type { TenantScope } from '../../server/module';
import type { Operations } from '../../server/request';
import { facilitiesOf } from '../catalogue/facilities';
import { requestedDocument, type WarehouseDocument } from './data';
import { margins } from './masters';

/** The partners and facilities that a header refers to. */
export function partiesOf(scope: TenantScope, { header }: WarehouseDocument) {
  const { own, partners } = facilitiesOf(scope);
  const facilities = [...own, ...partners.flatMap((partner) => partner.facilities)];
  return {
    partner: partners.find(({ row_id }) => row_id === header.primary_partner_id),
    secondaryPartner: partners.find(({ row_id }) => row_id === header.secondery_partner_id),
    origin: facilities.find(({ row_id }) => row_id === header.primary_origin_warehouse_id),
    destination: facilities.find(({ row_id }) => row_id === header.primary_destination_warehouse_id),
  };
}

/** What the backend returns for fields that were never saved. */
const unsaved = {
  voucher_external_reference1: null,
  voucher_external_reference2: null,
  primary_partner_id: 0,
  secondery_partner_id: 0,
  primary_origin_warehouse_id: 0,
  primary_destination_warehouse_id: 0,
  is_facility_location: 0,
  is_single_tax: false,
  is_inventory_check: false,
  is_ship_box: false,
  brand_id: 0,
  price_tax_type: 0,
  margin_id: 0,
  product_margin_id: 0,
  facility_margin_id: 0,
  partner_group_margin_id: 0,
  sku_batch_margin_id: 0,
  terms_condition: null,
  tracking_instructions: null,
};

export const headerOperations: Operations = {
  voucher_details_get_by_id(request) {
    const document = requestedDocument(request);
    const { partner, secondaryPartner, origin, destination } = partiesOf(request, document);
    const distributor = partner?.kind === 'distributor' && secondaryPartner ? partner : undefined;
    return {
      ...unsaved,
      ...document.header,
      a_multi_orders: document.sources.map(({ header }) => ({
        Disabled: false,
        Group: null,
        Selected: false,
        Text: header.voucher_number,
        Value: String(header.row_id),
      })),
      primary_partner_name: partner?.name ?? null,
      secondery_partner_name: secondaryPartner?.name ?? null,
      primary_origin_warehouse_name: origin?.name ?? null,
      primary_destination_warehouse_name: destination?.name ?? null,
      source_pincode: origin?.address.pincode ?? null,
      destination_pincode: destination?.address.pincode ?? null,
      vendor_id: distributor?.row_id ?? 0,
      vendor_name: distributor?.name ?? null,
      secondary_vendor_name: distributor ? secondaryPartner?.name : null,
      margin_name: margins.find(({ row_id }) => row_id === document.header.margin_id)?.name ?? null,
    };
  },
};
