import { discountOf, igstOnly, totalGst, wholesaleLine } from './prices';

test.each([
  [1000, 800, 20],
  [99, 66, 33.33],
  [800, 800, undefined],
  [0, 800, undefined],
])('%d reduced to %d is a discount of %p', (mrp, price, discount) => {
  expect(discountOf(mrp, price)).toBe(discount);
});

test.each([
  [totalGst, 0, 'WSP: ₹\u00a0105.46 (100.40+5% GST)'],
  [totalGst, 12, 'WSP: ₹\u00a0105.46 (100.40+12% GST)'],
  [igstOnly, 0, 'WSP: ₹\u00a0105.46 (100.40+0% GST)'],
])('%p with IGST %d gives "%s"', (rule, igst_percentage, line) => {
  const gst_info = { taxable_price: 100.4, igst_percentage, cgst_percentage: 2.5, sgst_percentage: 2.5 };
  expect(wholesaleLine({ margin_id: 1, margin_name: '', margin_price: 105.456, gst_info }, '₹', rule)).toBe(line);
});
