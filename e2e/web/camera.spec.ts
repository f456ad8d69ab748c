import { camera, filmLabel, label } from '../camera';
import { button, expect, signInToPortal, test } from '../phone';
import { expectResponse, press } from './steps';

test.beforeAll(filmLabel);
test.use({ app: 'single', ...camera });

test('the camera reads a code for the page and closes', async ({ phone, page }) => {
  await phone.start();
  await signInToPortal(page);
  await press(page, 'Scan a bar code');
  await expectResponse(page, { elementtype: 'barcode', field: 'code', value: label, doc_type: 'barcode' });
  await expect(button(page, 'Enter Barcode')).toHaveCount(0);
});
