/*
 * Builds the full detail page of one child product from its parent product, its siblings and the
 * stock of one facility. Price, material and season are worked out once and then reused in the
 * fields, the variants and the description, so they can't disagree within one answer. Small
 * helpers supply the parts that vary: colour and size values, the specification list and the tax
 * margins. Nothing is stored here; stock is looked up through `stockOf` for each sibling on every
 * call.
 */
import { rounded } from '../../server/amounts';
import { here } from '../../server/http';
import type { TenantScope } from '../../server/module';
import type { Facility } from '../catalogue/facilities';
import type { Product, Sku } from '../catalogue/products';
import { stockOf } from '../catalogue/stock';
import { attributeTypes, colours } from '../catalogue/styles';
import { portalPrice } from '../shop/portal';

/**
 * Keyed by category name. A category that isn't listed here falls back to cotton in `materialOf`,
 * so renaming a category silently changes its material.
 */
const materials: Record<string, [material: string, care: string]> = {
  Jackets: ['Wool and cotton blend', 'Dry clean only'],
  Knitwear: ['Merino wool', 'Hand wash cold, dry flat'],
  Footwear: ['Canvas and rubber', 'Wipe with a damp cloth'],
  Bags: ['Full-grain leather', 'Treat with leather balm'],
  Watches: ['Stainless steel and leather', 'Keep the strap dry'],
};

const materialOf = ({ category }: Product) => materials[category.name] ?? ['Combed cotton', 'Machine wash at 30 °C'];

/**
 * Every child yields exactly these two entries, so a product with 6 children gives 12 rows in
 * `available_variants`.
 */
const valuesOf = ({ colour, size }: Sku) => [
  { name: 'Color', value: colour, variant_type: attributeTypes.Color, code: colours[colour] },
  { name: 'Size', value: size, variant_type: attributeTypes.Size, code: null },
];

/** A child product with all its siblings, as stocked in one facility. The portal sells at the distributor's price. */
export function productDetails(scope: TenantScope, sku: Sku, facility: Facility, { inPortal = false } = {}) {
  const { product } = sku;
  // One price serves the product and all its variants, because both sources work on the parent and
  // not on the child.
  const selling_price = inPortal ? portalPrice(product).selling_price : product.price;
  const [material, care] = materialOf(product);
  // The season follows from the parent's id, so all siblings share it: 7 is odd and gives Autumn
  // Winter, 8 gives Spring Summer.
  const season_name = product.row_id % 2 ? 'Autumn Winter' : 'Spring Summer';
  // In `images`, the requested child's picture comes first, as a Set keeps insertion order, and
  // siblings with the same picture add no second copy.
  return {
    row_id: sku.row_id,
    guid_id: sku.guid_id,
    parent_sku_id: product.row_id,
    the_sku: sku.code,
    the_sku_name: product.name,
    brand: product.brand.name,
    season_name,
    mrp: product.mrp,
    selling_price,
    currency_symbol: '₹',
    is_bundle_product: sku.contents.length > 0,
    images: [...new Set([sku, ...product.skus].map(({ image }) => image))],
    varaints: valuesOf(sku).map(({ name, value }) => ({ name, value })),
    available_variants: product.skus.flatMap((child) =>
      valuesOf(child).map((value) => ({
        ...value,
        productid: child.row_id,
        the_sku: child.code,
        the_ean: child.ean,
        quantity: stockOf(scope, facility, child),
        selling_price,
        sku_mrp: product.mrp,
      })),
    ),
    attributes: [
      { name: 'Category', value: product.category.name },
      { name: 'Material', value: material },
      { name: 'HSN', value: product.hsn },
      { name: 'Purchase Price', value: String(product.cost) },
    ],
    margin_info: { margins: marginsOf(product) },
    the_sku_description: `<p>${product.name} by <b>${product.brand.name}</b>, from the ${season_name} range. Made in
      ${material.toLowerCase()} for everyday wear, and available in ${product.colours.join(', ').toLowerCase()}.</p>`,
    product_specifications: specificationOf(sku, [material, care, `Sizes: ${product.sizes.join(', ')}`]),
    size_chart_url: product.sizes.length > 1 ? `${here}/files/size-chart.html` : null,
  };
}

/** A bundle lists its contents instead. */
function specificationOf({ contents }: Sku, facts: string[]) {
  // With contents, the material, care and size facts are dropped entirely, and each line reads
  // like "2 × name".
  const lines = contents.length > 0 ? contents.map(({ sku, quantity }) => `${quantity} × ${sku.name}`) : facts;
  return `<ul>${lines.map((line) => `<li>${line}</li>`).join('')}</ul>`;
}

/**
 * Both margins have the same total and differ only in how the tax is split. At a wholesale price
 * of 1000 and 12 percent tax, `margin_price` is 1120 in each.
 */
function marginsOf({ wholesalePrice, taxPercent }: Product) {
  const margin = (margin_id: number, margin_name: string, igst_percentage: number) => {
    // What IGST doesn't cover is shared equally by CGST and SGST. At 12 percent, the first margin
    // has IGST 0 and halves of 6; the second has IGST 12 and halves of 0.
    const half = (taxPercent - igst_percentage) / 2;
    return {
      margin_id,
      margin_name,
      margin_price: rounded((wholesalePrice * (100 + taxPercent)) / 100),
      gst_info: { taxable_price: wholesalePrice, igst_percentage, cgst_percentage: half, sgst_percentage: half },
    };
  };
  return [margin(1, 'Distributor, within the state', 0), margin(2, 'Distributor, other states', taxPercent)];
}
