import { test } from './phone';

test('a task is answered and submitted', async ({ phone }) => {
  await phone.start('staff');
  await phone.tap('Tasks');
  await phone.tap('Pending, 36');
  await phone.tap('Stock room walk');
  await phone.tap('Yes', 'Are the aisles free?');
  await phone.tap('Yes', 'Are new arrivals hung up?');
  await phone.tap('Yes', 'Are returns sorted?');
  await phone.tap('SUBMIT');
  await phone.see('Tasks(35)');
});

test('a ticket is raised', async ({ phone }) => {
  await phone.start('staff');
  await phone.tap('Manage');
  await phone.tap('Maintenance');
  await phone.tap(/^Store, required/);
  await phone.tap('Dunvale Koramangala');
  await phone.tap(/^Category/);
  await phone.tap('Electrical');
  await phone.type(/^Title/, 'Socket sparks');
  await phone.tap('Raise');
  await phone.tap('Go back to dashboard');
  await phone.tap('Maintenance');
  await phone.tap('List');
  await phone.see('Socket sparks');
});

test('goods are moved from bin to bin with a hand scanner', async ({ phone }) => {
  phone.store.set('IsScanDevice', 'true');
  await phone.start();
  await phone.tap('Manage');
  await phone.tap('BTB Transfer');
  await phone.tap(/^From Bin/);
  await phone.scan('Enter barcode', 'BIN-102');
  await phone.tap(/^To Bin/);
  await phone.scan('Enter barcode', 'BIN-101');
  await phone.tap('Scan Items');
  await phone.scan('Enter barcode', 'DV1002-GREEN-M');
  await phone.scan('Enter barcode', 'DV1002-GREEN-M');
  phone.back();
  await phone.see('Units of DV1002-GREEN-M, 2');
  await phone.tap('Submit');
  await phone.answer('Are you sure?', 'Yes');
  await phone.see('No items scanned');
  // There were only two.
  await phone.tap('Scan Items');
  await phone.scan('Enter barcode', 'DV1002-GREEN-M');
  await phone.see(/Only 0 avail in this bin!/);
});

test.describe('in field sales', () => {
  test.use({ app: 'fieldsales' });

  test('a seller checks in', async ({ phone }) => {
    await phone.start();
    await phone.tap('Attendance');
    await phone.tap('Add a New Attendance');
    await phone.tap('Check In');
    await phone.see('Check In, done');
    phone.back();
    // It goes on with today's.
    await phone.tap('Add a New Attendance');
    await phone.see('Check In, done');
  });
});
