/** The fixed garment values of the feedback picker. Ids are positions, so repeated names have to stay. */

const letterSizes = ['M', 'L', 'XL', 'XXL', '3XL', '4XL', '5XL'];
const waistSizes = ['28', '30', '32', '34', '36', '38', '40', '42', '44', '46'];

export const patterns = [
  'PLAINS H/S',
  'CHECKS H/S',
  'PRINTS H/S',
  'CHECKS F/S',
  'PRINTS F/S',
  'PLAINS F/S',
  'STRIPES H/S',
  'STRIPES F/S',
];

export const fits = [
  'SUPER SLIM',
  'SKINNY',
  'NARROW',
  'SLIM FIT',
  'PENCIL FIT',
  'NARROW',
  'STRAIGHT',
  'CROPPED SLIM',
  'SHAPED FIT',
  'CARROT FIT',
  'BOOT CUT',
];

export const colours = [
  'Beige',
  'Black',
  'Blue',
  'Brown',
  'Cream',
  'Dark Blue',
  'Dark Green',
  'Gold',
  'Green',
  'Grey',
  'Khaki',
  'Light Blue',
  'Light Blue',
  'Light Green',
  'Maroon',
  'Multicolor',
  'Orange',
  'Pink',
  'Purple',
  'Red',
  'Silver',
  'White',
  'Yellow',
];

export const priceTypes = ['High', 'Low'];

export const lossReasons = ['Category', 'Pattern', 'Fit', 'Color', 'Price', 'Size', 'Others'];

const trouserTypes = [...new Set(fits)];

export const categories = [
  { name: 'SHIRT', sizes: letterSizes, types: patterns },
  { name: 'JEANS', sizes: waistSizes, types: trouserTypes },
  { name: 'T-SHIRT', sizes: letterSizes, types: patterns },
  { name: 'TROUSER', sizes: waistSizes, types: trouserTypes },
  { name: 'CARGOS', sizes: waistSizes, types: ['DRAWSTRING CARGO', 'TRAVEL FIT (CRG)'] },
  { name: 'SHORTS', sizes: waistSizes, types: ['DENIM SHORTS', 'SPORT (KS)', 'PRINTED SHORTS'] },
  {
    name: 'FLATKNITS',
    sizes: letterSizes,
    types: [
      'PLAIN (FK) (H/S)',
      'STRIPE (FK) (H/S)',
      'CHECKS (FK) (F/S)',
      'PLAIN (FK) (F/S)',
      'PRINT (FK) (F/S)',
      'STRIPE (FK) (F/S)',
    ],
  },
  { name: 'SWEAT SHIRT', sizes: letterSizes, types: ['PLAIN (SS) F/S', 'PRINT (SS) (F/S)', 'PLAIN (SS) S/L'] },
  { name: 'SWEATERS', sizes: letterSizes, types: ['PLAIN (SW) (F/S)', 'STRIPE (SW) (F/S)'] },
  { name: 'BLAZER', sizes: letterSizes, types: ['CHECKS F/S', 'PLAINS F/S', 'PRINTS F/S', 'PLAIN (B) (S/L)'] },
  { name: 'JOGGERS', sizes: waistSizes, types: ['JOGGER DENIMS (JD)', 'JOGGER PANTS (JP)', 'KNITTED JOGGER'] },
  {
    name: 'JACKET',
    sizes: letterSizes,
    types: [
      'FASHION (J) (F/S)',
      'PLAIN (J) (F/S)',
      'PRINT (J) (F/S)',
      'REGULAR (J) (F/S)',
      'FASHION (J) (S/L)',
      'PLAIN (J) (S/L)',
    ],
  },
];
