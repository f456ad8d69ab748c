/*
 * Reports a store's sales of last week by day, and its ten best-selling styles of last week or
 * last month. The request's parameter is the store's guid. For the ranking, `linesSold` joins
 * invented pieces for the seeded bills with the till's real lines, and `topStyles` sums them by
 * product and colour.
 */
import { type PeriodName, periodDates } from '../../../src/core/values/periods';
import { rounded, sumOf } from '../../server/amounts';
import { createRandom } from '../../server/random';
import type { BackendRequest, Operation, Operations } from '../../server/request';
import { catalogueOf } from '../catalogue/products';
import { stockOf } from '../catalogue/stock';
import { pastDays, salesOn, salesTotal, seededSales, tillEntries } from '../home/salesData';
import { type Store, storeByGuid } from '../organisation/data';

/**
 * An unknown guid refuses the request, so callers get a store without checking.
 */
const storeIn = (request: BackendRequest) => storeByGuid(request, request.parameter);

function daysOf(period: PeriodName) {
  const { fromDate, toDate } = periodDates(period);
  return pastDays(fromDate, toDate);
}

/** The till's lines, and one piece for each seeded bill. */
function linesSold(request: BackendRequest, store: Store, day: string) {
  // The seed depends only on store and day, so a repeated request picks the same articles and the
  // ranking stays stable. Store 2 on 2024-05-13 gives 15838 + 20240513 = 20256351.
  const random = createRandom(store.row_id * 7919 + Number(day.replaceAll('-', '')));
  const seeded = Array.from({ length: salesTotal(seededSales(request, store, day)).bills }, () => {
    const sku = random.pick(catalogueOf(request).skus);
    return { sku, quantity: 1, paidPrice: sku.product.price };
  });
  return [...seeded, ...tillEntries(request, store, day).flatMap(({ lines }) => lines)];
}

/** A style is a product in one colour, in all its sizes. */
const topStyles =
  (period: PeriodName): Operation =>
  (request) => {
    const store = storeIn(request);
    // Lines of all days are pooled before summing, so a return lowers the quantity even if it was
    // made on another day than the sale.
    const sold = daysOf(period).flatMap((day) => linesSold(request, store, day));
    const styles = catalogueOf(request).products.flatMap((product) =>
      product.colours.map((colour) => {
        const sizes = product.skus.filter((sku) => sku.colour === colour);
        // `includes` compares by identity, so a line counts only if its `sku` is the catalogue's
        // own object; an equal copy would be missed.
        const lines = sold.filter(({ sku }) => sizes.includes(sku));
        return {
          item_image: sizes[0]?.image,
          item_style_name: product.name,
          item_color: colour,
          current_stock: sumOf(sizes, (sku) => stockOf(request, store, sku)),
          net_sales_qty: sumOf(lines, ({ quantity }) => quantity),
          net_sales_amt: rounded(sumOf(lines, ({ quantity, paidPrice }) => quantity * paidPrice)),
        };
      }),
    );
    // Styles whose returns equal or exceed their sales drop out. Equal quantities are ordered by
    // amount: of two styles with 5 pieces, the one that earned more comes first. Ranks are given
    // after the cut and so run from 1 to 10 at most.
    return {
      styles: styles
        .filter(({ net_sales_qty }) => net_sales_qty > 0)
        .sort((a, b) => b.net_sales_qty - a.net_sales_qty || b.net_sales_amt - a.net_sales_amt)
        .slice(0, 10)
        .map((style, index) => ({ ...style, rank: index + 1 })),
    };
  };

export const topSellingOperations: Operations = {
  get_last_week_sales: (request) => ({
    sales: daysOf('Last Week').map((day) => ({
      transactionDate: `${day}T00:00:00`,
      netSales: salesTotal(salesOn(request, storeIn(request), day)).sales,
    })),
  }),
  get_last_week_top_ten_styles: topStyles('Last Week'),
  get_top_ten_styles_last_month: topStyles('Last Month'),
};
