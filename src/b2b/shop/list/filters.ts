/*
 * Loads the filter options of a division, turns them into categories for the selection panes, and
 * turns ticked choices back into the filter that product requests carry. Each choice holds its
 * ready-made request entry beside its label, so applying a filter only collects entries and parses
 * no labels. `useProducts` spreads the result into its request, and the list's chips are drawn
 * from the same entries.
 */
import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import {
  type FilterCategory,
  type FilterChoice,
  type ProductFilterEntry,
  tickedChoices,
} from '@/core/filterScreens/FilterSelection';
import { GetGlobalConstants } from '@/core/session/session';
import { groupBy } from '@/core/values/groupBy';
import { amountText } from '@/core/values/numbers';
import * as s from '@/core/values/shape';
import { ensureStore, GetGlobalB2BVariables } from '@/product/public';
import type { ProductDivision } from '../menu';

/**
 * Ids and values stay unread because they go back in the filter: a size of 32 must return as a
 * number, not as '32'.
 */
const attributes = s.list({ attribute_name: s.text, attribute_id: s.unknown, attribute_value: s.unknown });

export const productFilterOptions = s.record({
  attribute_info: attributes,
  article_attributes: attributes,
  price_list: s.list({ MinimumPrice: s.text, MaximumPrice: s.text }),
  brands: s.list({ Text: s.text, Value: s.unknown }),
});
type ProductFilterOptions = s.Of<typeof productFilterOptions>;

/**
 * Sent as `filter_type`, so the numbers must stay as the backend knows them.
 */
const filterTypes = { attribute: 1, articleAttribute: 2, brand: 3, price: 7 } as const;

/** Price ranges are entries too, so the two bounds stay 0. */
export type ProductFilterData = { filter_data: ProductFilterEntry[]; price_min: 0; price_max: 0 };

/**
 * Every filter is built here, the empty one too, so the bounds can't differ between callers.
 */
export const filterOf = (filter_data: ProductFilterEntry[]): ProductFilterData => ({
  filter_data,
  price_min: 0,
  price_max: 0,
});

/**
 * Brands carry a name because their value is an id: '3' shows as Miravel. Other entries show the
 * value itself, so a price chip reads 0-499.999.
 */
export const chipLabel = ({ filter_name, filter_value }: ProductFilterEntry) => filter_name ?? s.text(filter_value);

export async function loadFilterCategories(division: ProductDivision) {
  // Must finish before the next line, which reads the store id that goes into the request.
  await ensureStore();
  const { portalGuid, StoreId } = GetGlobalB2BVariables();
  const body = {
    product_division_guid: division.product_division_row_ids,
    product_division_type: division.product_division_type,
    portal_guid: portalGuid,
    search_text: '',
    facility_row_id: StoreId,
  };
  const result = await post('bring_purchase_module_filters', body, envelope(productFilterOptions));
  // The currency is read after the response has come, and only the price labels use it.
  return mapResult(result, (options) => filterCategories(options, GetGlobalConstants().CurrencySymbol));
}

/** The categories in display order. Of two with the same name, "Brand" and "Price" win, and otherwise the first. */
export function filterCategories(options: ProductFilterOptions, currency: string): FilterCategory[] {
  const categories = [
    ...attributeCategories(options.attribute_info, filterTypes.attribute),
    ...attributeCategories(options.article_attributes, filterTypes.articleAttribute),
  ];
  // Both are present even without choices. A price label is formatted for reading, but its entry
  // keeps the bounds as they came: 499.999 shows as 500 and is sent as 499.999.
  const fixed = [
    {
      name: 'Brand',
      choices: options.brands.map(({ Text, Value }) => ({
        label: Text,
        entry: { filter_type: filterTypes.brand, filter_value: Value, filter_name: Text },
      })),
    },
    {
      name: 'Price',
      choices: options.price_list.map(({ MinimumPrice, MaximumPrice }) => ({
        label: `${amountText(MinimumPrice, currency)} - ${amountText(MaximumPrice, currency)}`,
        entry: { filter_type: filterTypes.price, filter_value: `${MinimumPrice}-${MaximumPrice}` },
        priceRange: { min: s.number(MinimumPrice), max: s.number(MaximumPrice) },
      })),
    },
  ];
  // Looks up the first category of the same name, fixed ones first, and keeps this one only if it
  // is that very object. An attribute named Brand finds the fixed Brand instead, and so is left
  // out.
  const isShown = (category: FilterCategory) =>
    [...fixed, ...categories].find(({ name }) => name === category.name) === category;
  return [...categories, ...fixed].filter(isShown);
}

/**
 * Rows of one name form one category wherever they stand: Red, 32, Blue gives Color with Red and
 * Blue, and Size with 32. Each choice keeps the id of its own row.
 */
const attributeCategories = (rows: s.Of<typeof attributes>, filter_type: number): FilterCategory[] =>
  Object.entries(groupBy(rows, (row) => row.attribute_name)).map(([name, group]) => ({
    name,
    choices: group.map(({ attribute_id, attribute_value }) => ({
      label: s.text(attribute_value),
      entry: { filter_type, filter_id: attribute_id, filter_value: attribute_value },
    })),
  }));

/**
 * The entries follow the order of the categories, not the order of ticking.
 */
export const appliedFilter = (categories: FilterCategory[], ticked: readonly FilterChoice[]) =>
  filterOf(tickedChoices(categories, ticked).map(({ entry }) => entry));
