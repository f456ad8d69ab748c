import { type PeriodName, periodDates } from '../../../src/core/values/periods';
import { createRandom } from '../../server/random';
import type { BackendRequest, Operation, Operations } from '../../server/request';
import { catalogueOf, type Sku } from '../catalogue/products';
import { stockOf } from '../catalogue/stock';
import { pastDays, salesOn, salesTotal } from '../home/salesData';
import { storeByGuid } from '../organisation/data';

const storeIn = (request: BackendRequest) => storeByGuid(request, request.parameter);

function dailySales(request: BackendRequest, period: PeriodName) {
  const store = storeIn(request);
  const { fromDate, toDate } = periodDates(period);
  return pastDays(fromDate, toDate).map((day) => ({ day, ...salesTotal(salesOn(request, store, day)) }));
}

/** One piece for each bill of the period. Seeded by store and day, like the bills themselves. */
function piecesSold(request: BackendRequest, period: PeriodName): Sku[] {
  const { row_id } = storeIn(request);
  return dailySales(request, period).flatMap(({ day, bills }) => {
    const random = createRandom(row_id * 7919 + Number(day.replaceAll('-', '')));
    return Array.from({ length: bills }, () => random.pick(catalogueOf(request).skus));
  });
}

/** A style is a product in one colour, in all its sizes. */
const topStyles =
  (period: PeriodName): Operation =>
  (request) => {
    const store = storeIn(request);
    const sold = piecesSold(request, period);
    const styles = catalogueOf(request).products.flatMap((product) =>
      product.colours.map((colour) => {
        const sizes = product.skus.filter((sku) => sku.colour === colour);
        const quantity = sold.filter((sku) => sizes.includes(sku)).length;
        return {
          item_image: sizes[0]?.image,
          item_style_name: product.name,
          item_color: colour,
          current_stock: sizes.reduce((total, sku) => total + stockOf(request, store, sku), 0),
          net_sales_qty: quantity,
          net_sales_amt: quantity * product.price,
        };
      }),
    );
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
    sales: dailySales(request, 'Last Week').map(({ day, sales }) => ({
      transactionDate: `${day}T00:00:00`,
      netSales: sales,
    })),
  }),
  get_last_week_top_ten_styles: topStyles('Last Week'),
  get_top_ten_styles_last_month: topStyles('Last Month'),
};
