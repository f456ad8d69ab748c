/*
 * Lists, filters and sorts the shop's products, and offers the filter choices that fit them. Both
 * operations start from articlesOf, which checks the portal, takes the requested division, splits
 * products by colour and applies the search. The attributes table serves both sides: its valuesOf
 * yields the choices and later tests an article against the chosen one.
 */
import { paged, searched } from '../../server/lists';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { garmentUrl } from '../catalogue/pictures';
import type { Product } from '../catalogue/products';
import { stockOf } from '../catalogue/stock';
import { attributeTypes, type Colour } from '../catalogue/styles';
import { productsOfDivision } from './divisions';
import { portalPrice, requirePortal, requirePortalStore } from './portal';

/** The shop lists a product once for each colour. */
type Article = { product: Product; colour: Colour };

/**
 * Requests send these numbers as `filter_type`. Brand and price have no row in the attributes
 * table, because matches handles them before it looks there.
 */
const filterTypes = { attribute: 1, articleAttribute: 2, brand: 3, price: 7 };

type Attribute = { type: number; id: number; name: string; valuesOf: (article: Article) => string[] };

const attributes: Attribute[] = [
  { type: filterTypes.attribute, id: attributeTypes.Color, name: 'Color', valuesOf: ({ colour }) => [colour] },
  { type: filterTypes.attribute, id: attributeTypes.Size, name: 'Size', valuesOf: ({ product }) => product.sizes },
  { type: filterTypes.articleAttribute, id: 11, name: 'Category', valuesOf: ({ product }) => [product.category.name] },
];

const priceRanges = [
  [0, 500],
  [500, 1000],
  [1000, 2000],
  [2000, 5000],
  [5000, 10_000],
] as const;

const priceOf = ({ product }: Article) => portalPrice(product).selling_price;
/**
 * Both ends count, so an article at exactly 500 belongs to the range 0 to 500 and to 500 to 1000.
 */
const costsBetween = (article: Article, min: number, max: number) => priceOf(article) >= min && priceOf(article) <= max;

/** Stars from 3 to 4.9, scattered over the catalogue. */
const ratingOf = ({ row_id }: Product) => 3 + ((row_id * 7) % 20) / 10;

/** By `sort_by`; the lowest key comes first. A product's first colour is its most popular. */
const sortKeys: ((article: Article) => number)[] = [
  ({ product, colour }) => product.colours.indexOf(colour),
  priceOf,
  (article) => -priceOf(article),
  ({ product }) => -product.row_id,
  ({ product }) => -portalPrice(product).marginpercentage,
  ({ product }) => -ratingOf(product),
];

function articlesOf(request: BackendRequest): Article[] {
  requirePortal(request.text('portal_guid'));
  // A product in three colours becomes three articles. The split comes before the search so that
  // the colour is part of the searched text.
  const articles = productsOfDivision(request).flatMap((product) =>
    product.colours.map((colour) => ({ product, colour })),
  );
  return searched(request, articles, ({ product, colour }) => [
    `${colour} ${product.name}`,
    product.code,
    product.brand.name,
    product.category.name,
  ]);
}

type Entry = Record<string, unknown>;

/**
 * The type is compared strictly, so it must arrive as a number; value and id are converted first.
 * A brand's value is its row id as text, just as bring_purchase_module_filters hands it out.
 */
function matches(article: Article, { filter_type, filter_id, filter_value }: Entry) {
  const value = String(filter_value);
  if (filter_type === filterTypes.brand) return String(article.product.brand.row_id) === value;
  if (filter_type === filterTypes.price) {
    // `500-1000` gives 500 and 1000. A value without a dash leaves the maximum at 0, so `500`
    // matches nothing.
    const [min = 0, max = 0] = value.split('-').map(Number);
    return costsBetween(article, min, max);
  }
  const attribute = attributes.find(({ type, id }) => type === filter_type && id === Number(filter_id));
  return (attribute ?? refuse('There is no such filter')).valuesOf(article).includes(value);
}

/** An article must match every category of the filter, and in each any one entry. */
const passes = (article: Article, entries: Entry[]) =>
  entries.every(({ filter_type, filter_id }) =>
    entries.some(
      (entry) => entry.filter_type === filter_type && entry.filter_id === filter_id && matches(article, entry),
    ),
  );

export const listingOperations: Operations = {
  bring_admin_store_products(request) {
    // Entries for Red, Blue and size M keep articles that are red or blue and whose product comes
    // in M. An empty filter keeps everything. The filter also makes a new array, which the sort
    // below may reorder.
    const articles = articlesOf(request).filter((article) => passes(article, request.list('filter_data')));
    const store = requirePortalStore(request, request.number('storeid'));
    const keyOf = sortKeys[request.number('sort_by')] ?? refuse('There is no such sort order');
    // Each key is a number compared in ascending order, so descending orders negate theirs. The
    // sort is stable: articles with equal keys keep the catalogue's order.
    articles.sort((a, b) => keyOf(a) - keyOf(b));
    // The sellable quantity adds up the stock of all sizes in the article's colour at the chosen
    // store. `total` counts the matches before paging, and is 0 unless the request asks for the
    // count.
    return {
      data: paged(request, articles).Data.map(({ product, colour }) => ({
        guid_id: product.guid_id,
        the_sku_name: product.name,
        attribute_value: colour,
        image_url: garmentUrl([product.kind, product.look, colour]),
        ...portalPrice(product),
        sellable_quantity: product.skus
          .filter((sku) => sku.colour === colour)
          .reduce((total, sku) => total + stockOf(request, store, sku), 0),
      })),
      total: request.body.required_count ? articles.length : 0,
    };
  },

  bring_purchase_module_filters(request) {
    // `filter_data` isn't applied here, so choosing a filter doesn't shrink the choices offered.
    const articles = articlesOf(request);
    // Colour and size share one type, so a single call returns both and `attribute_id` tells them
    // apart. The Set drops repeated values and keeps the order in which they first occur.
    const optionsOf = (wanted: number) =>
      attributes
        .filter(({ type }) => type === wanted)
        .flatMap(({ id, name, valuesOf }) =>
          [...new Set(articles.flatMap(valuesOf))].map((value) => ({
            attribute_name: name,
            attribute_id: id,
            attribute_value: value,
          })),
        );
    return {
      attribute_info: optionsOf(filterTypes.attribute),
      article_attributes: optionsOf(filterTypes.articleAttribute),
      price_list: priceRanges
        .filter(([min, max]) => articles.some((article) => costsBetween(article, min, max)))
        .map(([MinimumPrice, MaximumPrice]) => ({ MinimumPrice, MaximumPrice })),
      brands: [...new Set(articles.map(({ product }) => product.brand))].map(({ name, row_id }) => ({
        Text: name,
        Value: String(row_id),
      })),
    };
  },
};
