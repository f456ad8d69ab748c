import { moduleData, type TenantScope } from '../../server/module';
import { type Named, named } from '../organisation/data';
import { garmentUrl } from './pictures';
import { brandNames, bundle, type Colour, kinds, styles } from './styles';

/** A parent product: one style in all its colours and sizes. */
export type Product = {
  row_id: number;
  guid_id: string;
  code: string;
  name: string;
  brand: Named;
  category: Named;
  kind: keyof typeof kinds;
  /** Which of its kind's drawings shows it. */
  look: number;
  /** In its first colour. */
  image: string;
  /** The list price. It includes tax, as `price` does. */
  mrp: number;
  /** What a shopper pays. */
  price: number;
  /** What a distributor pays, before tax. */
  wholesalePrice: number;
  /** What the company pays its vendor, before tax. */
  cost: number;
  taxPercent: number;
  hsn: string;
  colours: Colour[];
  sizes: string[];
  skus: Sku[];
};

/** One colour and size of a product. It refers back to its product, so map it to a row before returning it. */
export type Sku = {
  row_id: number;
  guid_id: string;
  /** Such as "DV1001-BLUE-M". */
  code: string;
  ean: string;
  name: string;
  colour: Colour;
  size: string;
  /** The product in this colour, in portrait format. */
  image: string;
  product: Product;
  /** Empty unless it is a bundle. */
  contents: { sku: Sku; quantity: number }[];
};

export const brands = named(brandNames);
export const categories = named([...new Set(Object.values(kinds).map(({ category }) => category))]);

export const catalogueOf = moduleData(70, (random) => {
  let skuId = 2000;
  const products = [...styles, bundle.style].map(([name, kind, brand, mrp, discount, colours], index) => {
    const { category, sizes, tax, hsn } = kinds[kind];
    const look = styles.slice(0, index).filter((style) => style[1] === kind).length;
    const product: Product = {
      row_id: 1001 + index,
      guid_id: random.guid(),
      code: `DV${1001 + index}`,
      name,
      brand: byName(brands, brand),
      category: byName(categories, category),
      kind,
      look,
      image: garmentUrl([kind, look, colours[0]]),
      mrp,
      price: Math.round(mrp * (1 - discount / 100)),
      wholesalePrice: Math.round(mrp * 0.55),
      cost: Math.round(mrp * 0.4),
      taxPercent: tax,
      hsn,
      colours,
      sizes,
      skus: [],
    };
    product.skus = colours.flatMap((colour) =>
      sizes.map((size) => ({
        row_id: ++skuId,
        guid_id: random.guid(),
        code: `${product.code}-${colour.toUpperCase()}-${size}`,
        ean: ean13(skuId),
        name: [name, colour, ...(sizes.length > 1 ? [size] : [])].join(', '),
        colour,
        size,
        image: garmentUrl([kind, look, colour]),
        product,
        contents: [],
      })),
    );
    return product;
  });

  const skus = products.flatMap((product) => product.skus);
  const giftSet = skus.at(-1) as Sku;
  giftSet.contents = skus.flatMap((sku) => {
    const quantity = bundle.contents[sku.code];
    return quantity ? [{ sku, quantity }] : [];
  });
  return { products, skus, bundle: giftSet };
});

/** The SKU's picture and a close-up. */
export const picturesOf = ({ image, product, colour }: Sku) => [
  image,
  garmentUrl([product.kind, product.look, colour], 'detail'),
];

/** Finds a SKU by a scanned or typed SKU code or EAN. */
export function findSku(scope: TenantScope, scanned: string) {
  const wanted = scanned.trim().toUpperCase();
  return catalogueOf(scope).skus.find(({ code, ean }) => code === wanted || ean === wanted);
}

const byName = (rows: Named[], name: string) => rows.find((row) => row.name === name) as Named;

/** The prefix 200 is reserved for in-store use, so these never match a real product. */
function ean13(serial: number) {
  const digits = `200${String(serial).padStart(9, '0')}`;
  const sum = [...digits].reduce((total, digit, index) => total + Number(digit) * (index % 2 ? 3 : 1), 0);
  return digits + ((10 - (sum % 10)) % 10);
}
