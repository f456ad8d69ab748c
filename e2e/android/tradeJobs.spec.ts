import { test } from './phone';

test.describe('at the till', () => {
  test.use({ app: 'pos' });

  test('a sale is paid in cash', async ({ phone }) => {
    await phone.start();
    await phone.tap(/^@Store/);
    await phone.tap('DV101(Dunvale Indiranagar)');
    await phone.tap(/^@Terminal/);
    await phone.tap('DV101-T1(Front desk)');
    await phone.tap('Cart');
    await phone.tap('Select Sales Person');
    await phone.type(/Search/, 'Neha');
    await phone.tap('Neha Banerjee');
    await phone.tap('Select Customer');
    await phone.type(/Search/, 'Aisha');
    await phone.tap(/Aisha Bhatt/);

    await phone.tap('Scan products');
    await phone.tap('Enter Barcode');
    await phone.scan('Enter barcode', 'DV1003-NAVY-32');
    await phone.tap('Cart');
    await phone.tap('Go to payment');
    await phone.tap('PAY BY CASH');
    await phone.type('Customer Paid', '2500');
    await phone.tap('Pay');
    await phone.tap('Place Order');
    await phone.tap('New Bill');
    await phone.tap('Orders');
    await phone.see('INV-1057');
  });
});

test.describe('in the warehouse', () => {
  test.use({ app: 'wms' });

  test('a receipt is received with a hand scanner and approved', async ({ phone }) => {
    await phone.start();
    await phone.tap('GRN');
    await phone.tap('GRN-1001');
    await phone.tap('Items, 4');
    await phone.tap('Switch to scan');
    await phone.scan(/^Scan by/, 'DV1019-GREEN-M');
    await phone.scan(/^Scan by/, 'DV1019-GREEN-M');
    await phone.see('Quantity of DV1019-GREEN-M, 10');
    phone.back();
    await phone.tap('Update status to');
    await phone.tap('Approved');
    phone.back();
    // The list has those that are still pending.
    await phone.see('GRN(1)');
  });
});

test.describe('in the shop', () => {
  test.use({ app: 'b2b' });

  test("an order is raised from a product's size grid", async ({ phone }) => {
    await phone.start();
    await phone.tap('Shop');
    await phone.tap('Oxford and linen');
    await phone.tap('Oxford shirt');
    await phone.tap('ADD BY VARIANTS');
    await phone.type('Quantity of size S', '2');
    await phone.type('Quantity of size M', '3');
    await phone.tap('ADD TO CART');
    await phone.tap(/GO TO CART/);
    await phone.tap('CHECK OUT');
    await phone.tap('Ship To');
    await phone.tap('Deccan Apparel Distributors, Pune');
    await phone.tap('RAISE PO');
    await phone.tap('Continue Shopping');
    await phone.tap('Home');
    await phone.tap('Purchase Orders');
    await phone.see('PO-1053');
  });
});

test.describe('in production', () => {
  test.use({ app: 'production' });

  test('a session is started and ended', async ({ phone }) => {
    await phone.start();
    await phone.tap('Process - SKU');
    await phone.tap(/^Production Order:/);
    await phone.type(/Search/, 'PRO-2601');
    await phone.tap('PRO-2601');
    await phone.tap(/^Routing Process:/);
    await phone.tap('Cutting');

    await phone.tap('Process Session');
    await phone.type('Session qty', '40');
    await phone.tap('Submit');
    await phone.see('A session is running');
    phone.back();
    await phone.tap('Process Session');
    await phone.type('Session complete qty', '38');
    await phone.tap('Submit');
    await phone.see('No session is running');
  });
});
