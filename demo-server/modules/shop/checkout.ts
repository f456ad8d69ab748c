/*
 * Supplies the checkout with partners, addresses, balances and discounts, and turns the bag into a
 * purchase order. InsertCartItemsPO checks the whole request first, then writes the order, empties
 * the bag and settles the accounts. Points and balances live in accountsOf, so the ledger and
 * loyalty requests show the effect of earlier orders. The bag's amount includes tax, and
 * deductions are measured against it.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { rounded } from '../../server/amounts';
import { byId } from '../../server/lists';
import { moduleData, type TenantScope } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { facilitiesOf, type Partner } from '../catalogue/facilities';
import { discountOf, promotions, requirePromotion } from '../catalogue/promotions';
import { warehouseOf } from '../warehouse/data';
import { bagAmount, bagOf, requireStock } from './bag';
import { requirePortal, requirePortalStore } from './portal';

/**
 * Any other `bill_to` charges the distributor.
 */
const billToRetailer = 2;

/** The user's loyalty points, and what each partner owes. */
const accountsOf = moduleData(82, (random, scope) => ({
  points: 1500,
  balances: new Map(facilitiesOf(scope).partners.map((partner) => [partner, random.between(200, 2400) * 50])),
}));

const requirePartner = (scope: TenantScope, id: unknown) =>
  byId(facilitiesOf(scope).partners, Number(id)) ?? refuse('There is no such partner');

/**
 * Searches the facilities of all partners, because the request gives just the facility's id. The
 * owning partner is returned too, since the billing address takes its e-mail and phone from there.
 */
function requireSite(scope: TenantScope, id: unknown) {
  const [found] = facilitiesOf(scope).partners.flatMap((partner) => {
    const site = byId(partner.facilities, Number(id));
    return site ? [{ partner, site }] : [];
  });
  return found ?? refuse('There is no such facility');
}

/**
 * The first facility counts as the head office, so the order of a partner's facilities matters.
 * One partner without any makes the whole partnerList of its kind refuse, as each row needs a
 * pincode.
 */
const headOffice = ({ facilities }: Partner) => facilities[0]?.address ?? refuse('The partner has no address');

/** The backend puts a partner's e-mail into `sku_name`, and its pincode into `tds_rate`. */
const partnerList = (kind: Partner['kind']) => (request: BackendRequest) => ({
  Data: facilitiesOf(request)
    .partners.filter((partner) => partner.kind === kind)
    .map((partner) => ({
      id: partner.id,
      row_id: partner.row_id,
      guid_id: partner.guid_id,
      code: partner.code,
      name: partner.name,
      PhoneNumber: partner.phone,
      sku_name: partner.email,
      tds_rate: Number(headOffice(partner).pincode),
      image_url: partner.image_url,
    })),
});

/** Refuses deductions that the promotion or the user's points don't cover. */
function requireDeductions(request: BackendRequest, amount: number) {
  const [promo, points] = [request.number('promo_amount'), request.number('loyalty_points')];
  const promotion = promotions.find(({ discount_row_id }) => discount_row_id === request.number('promo_id'));
  // Without a known promotion the allowance is 0, so a request with no promo code passes as long
  // as it claims no discount.
  if (promo > (promotion ? discountOf(promotion, amount) : 0)) refuse('The promo code does not give this discount');
  if (points > accountsOf(request).points) refuse('You do not have that many loyalty points');
  // One loyalty point is worth one unit of currency: a promo of 100 and 50 points deduct 150.
  const total = rounded(promo + points);
  // Deductions equal to the amount are accepted, which leaves nothing to pay.
  return total > amount ? refuse('The deductions exceed the amount of the order') : { points, total };
}

export const checkoutOperations: Operations = {
  get_partner_loyalty_info: (request) => ({ loyalty_points: accountsOf(request).points }),
  GetCustomerPrimaryPartners: partnerList('distributor'),
  GetCustomerSecondaryPartners: partnerList('customer'),
  // An unknown partner gets an empty list here, while the ledger and address requests refuse it.
  GetCustomerFacilities: (request) => ({
    Data: (byId(facilitiesOf(request).partners, Number(request.parameter))?.facilities ?? []).map(
      ({ id, row_id, guid_id, code, name }) => ({ id, row_id, guid_id, code, name }),
    ),
  }),

  GetPartnerLedgerDetails(request) {
    const partner = requirePartner(request, request.parameter);
    return {
      CurrentBalance: accountsOf(request).balances.get(partner),
      GSTNumber: `00DEMO${partner.code}A1Z0`,
      State: headOffice(partner).state,
    };
  },

  get_supplier_address_details_for_voucher(request) {
    const partner = requirePartner(request, request.parameter);
    const { street, city, state, pincode } = headOffice(partner);
    return {
      email: partner.email,
      address1: street,
      address2: pincode,
      city_name: city,
      state_name: state,
      mobilenumber: partner.phone,
    };
  },

  // The parameter is a facility's id here; the supplier's address request takes a partner's.
  get_billing_address_details_for_voucher(request) {
    const { partner, site } = requireSite(request, request.parameter);
    return {
      Email: partner.email,
      AddressLine1: site.address.street,
      AddressLine2: site.address.pincode,
      CityName: site.address.city,
      StateName: site.address.state,
      MobileNumber: partner.phone,
    };
  },

  /** The till calls it too. */
  apply_promocode_for_pos_order: (request) =>
    requirePromotion(request.text('promo_code'), request.number('total_amount')),

  InsertCartItemsPO(request) {
    requirePortal(request.text('portal_guid'));
    const { lines } = bagOf(request);
    if (lines.length === 0) refuse('Your bag is empty');
    const store = requirePortalStore(request, request.number('origin_facility'));
    const { site } = requireSite(request, request.number('FacilityId'));
    const distributor = requirePartner(request, request.number('PartnerId'));
    // `ProductId` carries the retailer's partner id. It is looked up only when the retailer pays,
    // but goes into the order's header in either case.
    const payer =
      request.number('bill_to') === billToRetailer ? requirePartner(request, request.number('ProductId')) : distributor;
    // Stock is checked again because the order may name another store than the one the lines were
    // added against, and stock may have changed since.
    for (const { sku, quantity } of lines) requireStock(request, store, sku, quantity);
    // Must be read before the lines are spliced out below; afterwards the bag would amount to 0.
    const amount = bagAmount(request);
    const deductions = requireDeductions(request, amount);

    const warehouse = warehouseOf(request);
    // The checks above come before this first write, so an order they refuse leaves the bag, the
    // points and the balances untouched.
    const order = warehouse.addDocument({
      createdBy: request.user.name,
      header: {
        voucher_type: EnumTypes.VOUCHER_TYPE.voucher_purchase_order,
        primary_partner_id: distributor.row_id,
        secondery_partner_id: request.number('ProductId'),
        todeliverytype: 1,
        primary_origin_warehouse_id: store.row_id,
        primary_destination_warehouse_id: site.row_id,
        additional_discounts: deductions.total,
        Narration: request.text('notes'),
        visit_guid_id: request.text('visit_guid_id'),
      },
    });
    // splice(0) empties the bag's own array and hands back the removed lines, so one step both
    // clears the bag and feeds the order.
    for (const { sku, quantity } of lines.splice(0)) {
      // The order's lines carry the price before tax, whereas the payer's balance below grows by
      // the amount with tax.
      warehouse.addLine(order, { sku, ordered: quantity, done: 0, price: sku.product.wholesalePrice });
    }
    const accounts = accountsOf(request);
    accounts.points = rounded(accounts.points - deductions.points);
    // For an amount of 1000 with a promo of 100 and 50 points, the balance rises by 850 and the
    // points fall by 50. Balances are keyed by the partner object, so the payer must come from the
    // same partner list.
    accounts.balances.set(payer, rounded((accounts.balances.get(payer) ?? 0) + amount - deductions.total));
    return { common_name: order.header.voucher_number, guid_id: order.header.guid_id };
  },
};
