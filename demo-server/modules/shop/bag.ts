/*
 * Keeps a tenant's bag and answers the requests that show a product's variants and that add, list,
 * change or remove lines. Asking for a variant matrix also sets the bag's store, against which
 * addToBag then checks stock and cartItem reports it. Lines hold SKU objects and quantities but no
 * amounts, so prices are worked out anew on each read. The cards and the checkout work on the same
 * bag through the exported functions.
 */
import { rounded, sumOf } from '../../server/amounts';
import { byId } from '../../server/lists';
import { moduleData, type TenantScope } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import type { Facility } from '../catalogue/facilities';
import { catalogueOf, findSku, type Product, type Sku } from '../catalogue/products';
import { stockOf } from '../catalogue/stock';
import { portalPrice, portalStoresOf, requirePortal, requirePortalStore } from './portal';

type BagLine = { row_id: number; sku: Sku; quantity: number };

/** The portal's bag. Adding names no store, so the bag checks the stock of the one whose matrix was requested last. */
export const bagOf = moduleData(81, (_, scope) => ({
  lines: [] as BagLine[],
  store: portalStoresOf(scope)[0] as Facility,
  lastLineId: 40_000,
}));

/** Watches are made to order. */
const allowsBackOrders = (sku: Sku) => sku.product.category.name === 'Watches';

/**
 * Takes the whole quantity the line would end up with, not the increase. Zero, negative and
 * fractional quantities are refused even for SKUs that allow back orders; those skip just the
 * comparison with the stock.
 */
export function requireStock(scope: TenantScope, store: Facility, sku: Sku, quantity: number) {
  if (!Number.isInteger(quantity) || quantity < 1) refuse(`The quantity of ${sku.code} is not valid`);
  const stock = stockOf(scope, store, sku);
  if (quantity > stock && !allowsBackOrders(sku)) refuse(`Only ${stock} of ${sku.code} are available`);
}

/** Adds to what the bag already holds of each SKU. Refuses, and adds nothing, unless there is enough of all. */
export function addToBag(scope: TenantScope, wanted: readonly Omit<BagLine, 'row_id'>[]) {
  const bag = bagOf(scope);
  // Compares SKUs by identity, so callers must pass the catalogue's own objects. A copy would open
  // a second line for the same SKU.
  const lineOf = (sku: Sku) => bag.lines.find((line) => line.sku === sku);
  // This loop finishes before the next one changes a line, so a refusal leaves the bag as it was.
  // With 3 in the bag, 2 wanted and a stock of 4, it checks 5 and refuses.
  for (const { sku, quantity } of wanted) requireStock(scope, bag.store, sku, quantity + (lineOf(sku)?.quantity ?? 0));
  for (const { sku, quantity } of wanted) {
    const line = lineOf(sku);
    if (line) line.quantity += quantity;
    else bag.lines.push({ row_id: ++bag.lastLineId, sku, quantity });
  }
}

/**
 * Rounds the line, not the unit price: at a wholesale price of 100 and 5 percent tax, three units
 * give 105 * 3 = 315. bagAmount adds up these rounded figures, so the total agrees with the
 * sub-totals shown.
 */
const subTotal = ({ sku, quantity }: BagLine) => rounded(portalPrice(sku.product).selling_price * quantity);

export const bagAmount = (scope: TenantScope) => rounded(sumOf(bagOf(scope).lines, subTotal));

const requireLine = (scope: TenantScope, id: number) =>
  byId(bagOf(scope).lines, id) ?? refuse('The item is no longer in the bag');

function cartItem(scope: TenantScope, line: BagLine) {
  const { sku } = line;
  const { product } = sku;
  return {
    row_Id: line.row_id,
    product_id: sku.row_id,
    image_url: sku.image,
    the_sku_name: product.name,
    the_sku: sku.code,
    varaints: [
      { name: 'Color', value: sku.colour },
      { name: 'Size', value: sku.size },
    ],
    ...portalPrice(product),
    available_qty: stockOf(scope, bagOf(scope).store, sku),
    igst_percentage: 0,
    cgst_percentage: product.taxPercent / 2,
    sgst_percentage: product.taxPercent / 2,
    quantity: line.quantity,
    sub_total: subTotal(line),
    is_bundle_product: sku.contents.length > 0,
  };
}

/**
 * orderedSizes reads `Id` and `Quantity` back under these same names, so renaming either here
 * breaks adding to the bag.
 */
const sizeEntry = (scope: TenantScope, store: Facility, sku: Sku) => ({
  Id: sku.row_id,
  Name: sku.size,
  SKU: sku.code,
  Price: portalPrice(sku.product).selling_price,
  MRP: sku.product.mrp,
  Avlqty: stockOf(scope, store, sku),
  Quantity: 0,
  allow_back_orders: allowsBackOrders(sku),
  minimum_order_quantity: 1,
  maximum_order_quantity: 1000,
});

function variantMatrix(request: BackendRequest, storeId: number, product: Product | undefined) {
  requirePortal(request.text('portal_guid'));
  const store = requirePortalStore(request, storeId);
  if (!product) refuse('There is no such product');
  // Comes after the portal, store and product checks, so a refused request doesn't switch the
  // store. Lines already in the bag stay, and their available quantity is then counted at the new
  // store.
  bagOf(request).store = store;
  return {
    ProductId: product.row_id,
    ProductSKU: product.code,
    Color: product.colours.map((Name) => ({
      Name,
      Size: product.skus.filter(({ colour }) => colour === Name).map((sku) => sizeEntry(request, store, sku)),
    })),
  };
}

/**
 * Flattens the colours and their sizes into one list and drops sizes without a positive quantity.
 * A fraction such as 1.5 passes here and is refused by requireStock.
 */
const orderedSizes = (request: BackendRequest) =>
  request
    .list('Color')
    .flatMap((colour) => request.with(colour).list('Size'))
    .map((size) => request.with(size))
    .filter((size) => size.number('Quantity') > 0)
    .map((size) => ({
      sku: byId(catalogueOf(request).skus, size.number('Id')) ?? refuse('There is no such product'),
      quantity: size.number('Quantity'),
    }));

export const bagOperations: Operations = {
  BringVariantsForParentChildById: (request) =>
    variantMatrix(
      request,
      request.number('facility_row_id'),
      byId(catalogueOf(request).products, request.number('row_id')),
    ),

  BringVariantsBySearchText: (request) =>
    variantMatrix(request, request.number('FacilityId'), findSku(request, request.text('search_text'))?.product),

  AddToCartItemFromWebB2B(request) {
    requirePortal(request.text('portal_guid'));
    const sizes = orderedSizes(request);
    // Without this check an empty order would pass through addToBag unnoticed and be reported as
    // added.
    if (sizes.length === 0) refuse('Enter a quantity for at least one size');
    addToBag(request, sizes);
    return { status_message: 'Added to your bag' };
  },

  bring_web_cart_items(request) {
    requirePortal(request.text('portal_guid'));
    const { lines } = bagOf(request);
    // `total_items` counts lines and `total_quantity` units: two lines of 3 and 1 give 2 and 4.
    return {
      shoppingItems: lines.map((line) => cartItem(request, line)),
      total_items: lines.length,
      total_quantity: sumOf(lines, (line) => line.quantity),
      total_amount: bagAmount(request),
      delivery_charges: 0,
    };
  },

  update_cart_item_by_Id(request) {
    // `ProductId` carries the row id of the bag's line here, not that of a product.
    const line = requireLine(request, request.number('ProductId'));
    const store = requirePortalStore(request, request.number('FacilityId'));
    // The new quantity replaces the old one, so it is checked alone, and at the store the request
    // names instead of the bag's. Zero is refused; a line is removed through GetRemoveCartItem.
    requireStock(request, store, line.sku, request.number('quantity'));
    line.quantity = request.number('quantity');
    return {};
  },

  GetRemoveCartItem(request) {
    const { lines } = bagOf(request);
    // requireLine refuses an unknown id before the splice runs. Otherwise indexOf could give -1,
    // and splice would take out the last line.
    lines.splice(lines.indexOf(requireLine(request, Number(request.parameter))), 1);
    return {};
  },
};
