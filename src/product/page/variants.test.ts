import { productDetails } from './product';
import { attributesOf, barcodeOf, choose, foundSelection, resolve, shopSelection } from './variants';

const typeIds: Record<string, number> = { Color: 1, Size: 2 };

/** Children by product id. */
function productOf(children: [id: number, values: Record<string, string>][], fields = {}) {
  const available_variants = children.flatMap(([productid, values]) =>
    Object.entries(values).map(([name, value]) => ({
      name,
      value,
      productid,
      variant_type: typeIds[name],
      the_sku: `SKU-${productid}`,
    })),
  );
  return productDetails({ available_variants, ...fields });
}

const shirts: Parameters<typeof productOf>[0] = [
  [1, { Color: 'Red', Size: 'S' }],
  [2, { Color: 'Red', Size: 'M' }],
  [3, { Color: 'Blue', Size: 'S' }],
];

test.each([
  ['32 28 XL 30', '28 30 32 XL'],
  ['M L S M', 'M L S'],
  ['M 38 08 7.5 constructor', '38 M 08 7.5 constructor'],
])('the sizes %s are offered as %s', (received, offered) => {
  const { available_variants } = productOf(received.split(' ').map((Size, id) => [id, { Size }]));
  expect(attributesOf(available_variants)[0]?.options.map(({ value }) => value)).toEqual(offered.split(' '));
});

test('a child matches by attribute name and value, and of two the higher id wins', () => {
  const { available_variants } = productOf([
    [7, { Waist: '32', Length: '32' }],
    [5, { Waist: '32', Length: '32' }],
    [8, { Waist: '32', Length: '34' }],
    [9, { Waist: '34', Length: '32' }],
  ]);
  const childOf = (waist: string, length: string) =>
    resolve(available_variants, [
      { name: 'Waist', value: waist },
      { name: 'Length', value: length },
    ])?.productid;
  expect([childOf('32', '32'), childOf('32', '34'), childOf('34', '34')]).toEqual([7, 8, undefined]);
});

test('a code starts on its child, and a combination that no child has keeps the last one', () => {
  const product = productOf(shirts, { row_id: 2 });
  const found = foundSelection(product);
  expect(found.choices).toEqual([
    { name: 'Color', value: 'Red', attributeTypeId: 1 },
    { name: 'Size', value: 'M', attributeTypeId: 2 },
  ]);

  const blue = choose(product.available_variants, found, { name: 'Color', value: 'Blue' });
  expect(blue).toMatchObject({ choices: [{ value: 'Blue' }, { value: 'M' }], variant: { productid: 2 } });
  const small = choose(product.available_variants, blue, { name: 'Size', value: 'S' });
  expect(small).toMatchObject({ variant: { productid: 3 }, colourChildId: 3 });
});

test("a parent's code selects nothing, and nothing can be chosen", () => {
  const product = productOf(shirts, { row_id: 100 });
  const selection = choose(product.available_variants, foundSelection(product), { name: 'Size', value: 'S' });
  expect(selection).toEqual({ choices: [] });
});

/** The names are spelt otherwise than the children's. */
const redSmall = [
  { name: 'COLOR', value: 'Red' },
  { name: 'size', value: 'S' },
];

test.each([
  { start: "the card's colour", card: 'Blue', varaints: redSmall, child: 3, pictures: 3 },
  { start: "the product's own colour", card: '', varaints: redSmall, child: 1, pictures: 2 },
  { start: "no pictures for a colour it doesn't have", card: 'blue', varaints: redSmall, child: 1 },
  { start: "only the first colour's pictures without values of its own", card: '', varaints: [], pictures: 2 },
])('the shop starts with $start', ({ card, varaints, child, pictures }) => {
  const { variant, colourChildId } = shopSelection(productOf(shirts, { varaints }), card);
  expect([variant?.productid, colourChildId]).toEqual([child, pictures]);
});

test("the shop's choices get their type ids, and any name with a c may be the colour", () => {
  const { choices } = shopSelection(productOf(shirts, { varaints: redSmall }));
  expect(choices.map(({ attributeTypeId }) => attributeTypeId)).toEqual([1, 2]);

  const fabrics = productOf(
    [
      [1, { Fabric: 'Silk' }],
      [2, { Fabric: 'Linen' }],
    ],
    { varaints: [{ name: 'Fabric', value: 'Silk' }] },
  );
  expect(shopSelection(fabrics, 'Linen')).toMatchObject({ variant: { productid: 2 }, colourChildId: 2 });
});

test.each([
  ['890123', '890123'],
  [null, 'SKU-1'],
  ['', 'SKU-1'],
])('with the EAN %p the barcode is %p', (the_ean, barcode) => {
  const product = productDetails({ row_id: 1, available_variants: [{ productid: 1, the_sku: 'SKU-1', the_ean }] });
  expect(barcodeOf(foundSelection(product).variant)).toBe(barcode);
});
