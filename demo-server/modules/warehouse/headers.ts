/*
 * Builds the full header that an editor loads, from the saved fields and the records they point
 * to. `partiesOf` resolves the partner and facility ids and also serves the invoices.
 * `voucher_details_get_by_id` lays the saved fields over a set of defaults and then adds the names
 * and pincodes it has looked up.
 */
import { byId } from '../../server/lists';
import type { TenantScope } from '../../server/module';
import type { Operations } from '../../server/request';
import { facilitiesOf } from '../catalogue/facilities';
import { requestedDocument, type WarehouseDocument } from './data';
import { margins } from './masters';

/** The partners and facilities that a header refers to. */
export function partiesOf(scope: TenantScope, { header }: WarehouseDocument) {
  // Partners' facilities are pooled with the tenant's own, so goods can start or end at either
  // kind.
  const { own, partners } = facilitiesOf(scope);
  const facilities = [...own, ...partners.flatMap((partner) => partner.facilities)];
  return {
    partner: byId(partners, header.primary_partner_id),
    secondaryPartner: byId(partners, header.secondery_partner_id),
    origin: byId(facilities, header.primary_origin_warehouse_id),
    destination: byId(facilities, header.primary_destination_warehouse_id),
  };
}

/**
 * Splitting on any whitespace lets a key list run over several lines: `all(0, 'a b')` gives `{ a:
 * 0, b: 0 }`.
 */
const all = (value: unknown, keys: string) => Object.fromEntries(keys.split(/\s+/).map((key) => [key, value]));

/** A header has every field, whatever its type. These are the values of those that were never saved. */
const unsaved = {
  ...all(
    null,
    `voucher_external_reference1 voucher_external_reference2 ExpectedDelivery_date terms_condition
    tracking_instructions vechile_number DriverName ship_LR_Number LRDate ExpectedShipmentDate shipping_instructions
    shipping_label payment_notes credit_days credit_limit activity_date Complete_before assigned_to approved_by
    batch_id Narration voucher_expiry_date`,
  ),
  ...all(
    0,
    `primary_partner_id secondery_partner_id fromdeliverytype todeliverytype primary_origin_warehouse_id
    primary_destination_warehouse_id is_facility_location productType brand_id price_tax_type margin_set_for margin_id
    product_margin_id facility_margin_id partner_group_margin_id sku_batch_margin_id additional_charges
    additional_discounts shipping_charges logistics_id shipping_mode shipment_type payment_mode payment_terms grn_qc
    raise_po_by access_allowed proposed_transaction_type`,
  ),
  ...all(1, 'additional_charges_by discountsby access_type'),
  ...all(false, 'is_single_tax net_rate is_inventory_check allow_excess is_ship_box'),
};

export const headerOperations: Operations = {
  voucher_details_get_by_id(request) {
    const document = requestedDocument(request);
    const { partner, secondaryPartner, origin, destination } = partiesOf(request, document);
    // A distributor counts as the vendor only when a secondary partner is named too; otherwise the
    // vendor fields stay at 0 and null.
    const distributor = partner?.kind === 'distributor' && secondaryPartner ? partner : undefined;
    // The order of the spreads matters. A saved value replaces its default, even when it is null,
    // and the looked-up names come last so that they replace any saved copy. Each source is
    // offered with its row id as `Value`, the form in which `multiple_orders` takes it back when
    // the header is saved.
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
      margin_name: byId(margins, document.header.margin_id)?.name ?? null,
    };
  },
};
