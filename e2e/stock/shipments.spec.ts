import { button, expect, goBack, heading, openTile, test } from '../phone';
import { scanByHand, scanCodes } from '../scanning';

test.describe('the company with external stock', () => {
  test.use({ app: 'bpm-external' });

  test('a carton is received once, and the tracking shows the delivery', async ({ phone, page }) => {
    const shipment = button(page, /^ASN-7001/);
    await phone.start();
    await openTile(page, 'Shipments');
    await shipment.click();
    await expect(heading(page, 'Shipment - ASN-7001(3)')).toBeVisible();
    await button(page, 'Scan cartons').click();
    await scanCodes(page, 'CTN-7001-1');
    await expect(page.getByText('Stock received successfully!!')).toBeVisible();
    await page.keyboard.type('CTN-7001-1\n');
    await expect(page.getByText('Carton already received!!')).toBeVisible();
    await page.keyboard.type('CTN-0\n');
    await expect(page.getByRole('alert')).toHaveText(/CTN-0\s*Invalid carton!!/);
    await goBack(page);
    await scanByHand(page, 'CTN-7001-2');
    await expect(page.getByText('Scanned code not counted!')).toBeVisible();
    await expect(page.getByText('0', { exact: true }).filter({ visible: true })).toHaveCount(2);

    await goBack(page);
    await expect(shipment).toContainText('Receiving');
    await button(page, 'Track').first().click();
    await expect(page.getByRole('listitem')).toHaveText([
      /Mumbai Warehouse\(WH2\)Dispatched On/,
      /Bengaluru Warehouse\(WH1\)Received On.*Dispatched On/,
      /Indiranagar.*Delivery On.*No of Cartons: 3/,
    ]);
    await expect(page.getByRole('img', { name: 'Delivered', exact: true })).toHaveCount(3);
  });
});

test('other companies only track their shipments', async ({ phone, page }) => {
  await phone.start();
  await openTile(page, 'Shipments');
  await expect(heading(page, 'Shipments(3)')).toBeVisible();
  await expect(button(page, /ASN-/)).toHaveCount(0);
  await button(page, 'Track').nth(1).click();
  await expect(heading(page, /^Shipment:/)).toHaveText(['Shipment:1', 'Shipment:2']);
  await expect(page.getByRole('listitem')).toHaveCount(6);
});
