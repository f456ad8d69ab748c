/**
 * Holds the fixed data from which the catalogue is made: colours, kinds of goods with their sizes
 * and tax, brands, styles and one bundle. A style refers to its kind, brand and colours by name,
 * and the types derived from these tables make the compiler reject a name that isn't there. Codes
 * elsewhere depend on positions: 'DV1011-RED-OS' in the bundle is the eleventh style in Red and
 * its one size, so inserting a style further up would make it point to another product.
 */
export const colours = {
  Black: '#26283a',
  Blue: '#4a7ac7',
  Brown: '#6b5a48',
  Green: '#2f8f82',
  Grey: '#8a8d9c',
  Navy: '#3c486b',
  Orange: '#de8a2d',
  Pink: '#b0456b',
  Purple: '#8a5cae',
  Red: '#c8553d',
  Tan: '#a8643c',
  White: '#f7f7f2',
};

/**
 * Derived from the keys, so a new colour has to be added to the table before a style can use it.
 */
export type Colour = keyof typeof colours;

/**
 * Shared by shirts, T-shirts, jackets and jumpers, so a change here reaches all four. The code of
 * the sold-out SKU in the stock data ends in XL and relies on that size.
 */
const letters = ['S', 'M', 'L', 'XL'];
/**
 * The bundle's contents spell this size out in their codes, so both have to change together.
 */
const oneSize = ['OS'];

/** Tax is in percent; `hsn` is the tariff code printed on invoices. */
export const kinds = {
  shirt: { category: 'Shirts', sizes: letters, tax: 12, hsn: '6205' },
  't-shirt': { category: 'T-shirts', sizes: letters, tax: 5, hsn: '6109' },
  trousers: { category: 'Trousers', sizes: ['30', '32', '34', '36'], tax: 12, hsn: '6203' },
  jacket: { category: 'Jackets', sizes: letters, tax: 12, hsn: '6201' },
  jumper: { category: 'Knitwear', sizes: letters, tax: 12, hsn: '6110' },
  dress: { category: 'Dresses', sizes: ['XS', 'S', 'M', 'L'], tax: 12, hsn: '6204' },
  skirt: { category: 'Skirts', sizes: ['XS', 'S', 'M', 'L'], tax: 12, hsn: '6204' },
  sneaker: { category: 'Footwear', sizes: ['6', '7', '8', '9', '10'], tax: 18, hsn: '6404' },
  bag: { category: 'Bags', sizes: oneSize, tax: 18, hsn: '4202' },
  cap: { category: 'Accessories', sizes: oneSize, tax: 5, hsn: '6505' },
  scarf: { category: 'Accessories', sizes: oneSize, tax: 5, hsn: '6214' },
  watch: { category: 'Watches', sizes: oneSize, tax: 18, hsn: '9102' },
};

/**
 * `as const` keeps the literal names, from which `Style` takes its list of permitted brands.
 */
export const brandNames = ['Dunvale', 'Harrow Lane', 'Miravel', 'Northpeak'] as const;

/**
 * A tuple, so the order of the fields matters: the price comes before the discount, and both are
 * plain numbers that the compiler can't tell apart. The colour list can't be empty. The bundle's
 * 1997 is the sum of its contents, 899 + 599 + 499, before its 15 percent discount.
 */
type Style = [
  name: string,
  kind: keyof typeof kinds,
  brand: (typeof brandNames)[number],
  mrp: number,
  discountPercent: number,
  colours: [Colour, ...Colour[]],
];

/** Append new styles: codes and EANs follow from the position. */
export const styles: Style[] = [
  ['Oxford shirt', 'shirt', 'Dunvale', 1999, 0, ['Blue', 'White', 'Pink']],
  ['Crew-neck T-shirt', 't-shirt', 'Dunvale', 799, 0, ['Green', 'Black', 'White']],
  ['Slim chinos', 'trousers', 'Harrow Lane', 2499, 10, ['Navy', 'Tan']],
  ['Wool blazer', 'jacket', 'Harrow Lane', 7999, 0, ['Brown', 'Navy']],
  ['Chevron jumper', 'jumper', 'Northpeak', 2999, 20, ['Red', 'Grey']],
  ['Pleated midi dress', 'dress', 'Miravel', 3499, 0, ['Pink', 'Black']],
  ['A-line skirt', 'skirt', 'Miravel', 1799, 0, ['Purple', 'Navy']],
  ['Canvas sneakers', 'sneaker', 'Northpeak', 2799, 15, ['Orange', 'White']],
  ['Leather satchel', 'bag', 'Harrow Lane', 4999, 0, ['Tan', 'Black']],
  ['Baseball cap', 'cap', 'Northpeak', 599, 0, ['Blue', 'Black', 'Red']],
  ['Striped scarf', 'scarf', 'Dunvale', 899, 0, ['Red', 'Grey']],
  ['Field watch', 'watch', 'Northpeak', 6499, 0, ['Brown', 'Black']],
  ['Linen shirt', 'shirt', 'Harrow Lane', 2299, 10, ['Blue', 'White']],
  ['Pocket T-shirt', 't-shirt', 'Northpeak', 999, 30, ['Green', 'Grey']],
  ['Straight jeans', 'trousers', 'Dunvale', 2699, 0, ['Navy', 'Black']],
  ['Corduroy jacket', 'jacket', 'Northpeak', 4599, 25, ['Brown', 'Green']],
  ['Merino pullover', 'jumper', 'Harrow Lane', 3799, 0, ['Red', 'Navy', 'Grey']],
  ['Hand-embroidered festive evening dress with detachable belt', 'dress', 'Miravel', 12999, 0, ['Pink']],
  ['Tiered maxi skirt', 'skirt', 'Miravel', 2199, 20, ['Purple', 'Green']],
  ['Trail runners', 'sneaker', 'Northpeak', 4299, 0, ['Orange', 'Grey']],
  ['Everyday handbag', 'bag', 'Miravel', 3299, 10, ['Tan', 'Red']],
  ['Cotton twill cap', 'cap', 'Dunvale', 499, 0, ['Blue', 'White']],
  ['Silk stole', 'scarf', 'Miravel', 1599, 0, ['Red', 'Purple']],
  ['Dress watch', 'watch', 'Harrow Lane', 8999, 5, ['Brown']],
];

/** Sold as one item that consists of the listed SKUs. */
export const bundle: { style: Style; contents: Record<string, number> } = {
  style: ['Winter gift set', 'scarf', 'Dunvale', 1997, 15, ['Red']],
  contents: { 'DV1011-RED-OS': 1, 'DV1010-RED-OS': 1, 'DV1022-WHITE-OS': 1 },
};

/** The ids of the attributes in which a product's SKUs differ. */
export const attributeTypes = { Color: 1, Size: 2 } as const;
