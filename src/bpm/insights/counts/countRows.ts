import type { RecordLine } from '@/core/lists/RecordRow';
import { dateText } from '@/core/values/dates';
import { amountText } from '@/core/values/numbers';
import * as s from '@/core/values/shape';
import type { Figure } from '@/core/widgets/FigureGrid';

/** A row of the count list, whichever operation it came from. */
export type CountRow = { picture: string; title: string; count: string; store?: RecordLine; figures?: Figure[][] };

/** The shape of an operation's rows, given the currency of their list. */
export type RowShape = (currency: string) => s.Shape<CountRow>;

function rowShape<Fields extends s.Fields>(
  fields: Fields,
  convert: (row: s.Of<Fields>, currency: string) => CountRow,
): RowShape {
  const read = s.record(fields);
  return (currency) => (value) => convert(read(value), currency);
}

export const plainRow = rowShape({ image_url: s.text, name: s.text, numbers: s.text }, (row) => ({
  picture: row.image_url,
  title: row.name,
  count: row.numbers,
}));

export const salesRow = rowShape(
  {
    image_url: s.text,
    store_name: s.text,
    store_code: s.text,
    footfall: s.text,
    invoices: s.text,
    sales_date: s.text,
    target: s.text,
    currency: s.text,
    sales: s.text,
  },
  (row, currency) => ({
    picture: row.image_url,
    title: row.store_name,
    count: amountText(row.sales, row.currency || currency),
    store: ['Store code :', row.store_code],
    figures: [
      [
        ['Footfall :', row.footfall],
        ['Invoices:', row.invoices],
      ],
      [
        ['Date:', dateText(row.sales_date)],
        ['Target:', amountText(row.target, row.currency || currency)],
      ],
    ],
  }),
);

export const onlineRow = rowShape(
  {
    image_url: s.text,
    channel_name: s.text,
    store_code: s.text,
    total_gross: s.text,
    target_date: s.text,
    sales: s.text,
  },
  (row, currency) => ({
    picture: row.image_url,
    title: row.channel_name,
    count: `Net: ${amountText(row.sales, currency)}`,
    store: ['Store :', row.store_code],
    figures: [
      [
        ['Gross:', amountText(row.total_gross, currency)],
        ['On :', dateText(row.target_date)],
      ],
    ],
  }),
);
