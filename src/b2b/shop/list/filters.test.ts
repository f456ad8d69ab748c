/*
 * Tests the way from a raw options response to categories, and from ticked choices to the filter
 * that is sent. The helpers run each response through its shape first, so missing and null lists
 * are covered as well.
 */
import { appliedFilter, chipLabel, filterCategories, productFilterOptions } from './filters';

const categoriesOf = (response: object) => filterCategories(productFilterOptions(response), '₹');
const attribute = (attribute_name: string, attribute_id: number, attribute_value: string | number) => ({
  attribute_name,
  attribute_id,
  attribute_value,
});
/**
 * Reduces each category to one array, its name followed by its labels, so one comparison checks
 * both orders.
 */
const labels = (response: object) =>
  categoriesOf(response).map(({ name, choices }) => [name, ...choices.map(({ label }) => label)]);

/**
 * The two colours are apart on purpose, to show that grouping doesn't need adjacent rows. The size
 * is a number and the upper price has three decimals, to show where values are formatted and where
 * they are kept.
 */
const options = {
  attribute_info: [attribute('Color', 1, 'Red'), attribute('Size', 2, 32), attribute('Color', 1, 'Blue')],
  article_attributes: [attribute('Fit', 9, 'Slim')],
  price_list: [{ MinimumPrice: 0, MaximumPrice: 499.999 }],
  brands: [{ Text: 'Miravel', Value: '3' }],
};

test('attributes come first, then brand and price', () => {
  expect(labels(options)).toEqual([
    ['Color', 'Red', 'Blue'],
    ['Size', '32'],
    ['Fit', 'Slim'],
    ['Brand', 'Miravel'],
    ['Price', '₹\u00a00 - ₹\u00a0500'],
  ]);
  // Without rows, the attribute categories vanish but Brand and Price stay, with no choices.
  expect(labels({ attribute_info: null })).toEqual([['Brand'], ['Price']]);
});

test('a name that occurs twice is one category', () => {
  const response = {
    attribute_info: [attribute('Brand', 1, 'Hidden'), attribute('Fit', 2, 'Loose')],
    article_attributes: [attribute('Fit', 9, 'Hidden')],
    brands: options.brands,
  };
  // The attribute called Brand loses to the fixed category, and the second Fit loses to the first;
  // their choices are dropped, not merged.
  expect(labels(response)).toEqual([['Fit', 'Loose'], ['Brand', 'Miravel'], ['Price']]);
});

test('ticked choices are applied in display order, with their values as they came', () => {
  const categories = categoriesOf(options);
  const ticked = categories.flatMap(({ choices }) => choices).filter(({ label }) => label !== 'Red');
  const filter = appliedFilter(categories, ticked.reverse());

  // The strict comparison also fails on extra keys that are undefined, so an attribute entry must
  // have no `filter_name` at all.
  expect(filter).toStrictEqual({
    filter_data: [
      { filter_type: 1, filter_id: 1, filter_value: 'Blue' },
      { filter_type: 1, filter_id: 2, filter_value: 32 },
      { filter_type: 2, filter_id: 9, filter_value: 'Slim' },
      { filter_type: 3, filter_value: '3', filter_name: 'Miravel' },
      { filter_type: 7, filter_value: '0-499.999' },
    ],
    price_min: 0,
    price_max: 0,
  });
  expect(filter.filter_data.map(chipLabel)).toEqual(['Blue', '32', 'Slim', 'Miravel', '0-499.999']);
});
