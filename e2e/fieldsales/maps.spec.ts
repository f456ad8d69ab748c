import type { Page } from '@playwright/test';
import { first } from '@/testing/samples';
import { fieldRecordsOf } from '../../demo-server/modules/fieldsales/data';
import { button, expect, test } from '../phone';

test.use({ app: 'fieldsales', geolocation: { latitude: 18.52, longitude: 73.85 }, permissions: ['geolocation'] });

const onMap = (page: Page, name: string) =>
  page.getByRole('region', { name: 'Map' }).getByRole('img', { name, exact: true });

test('two addresses are searched and the route between them is drawn', async ({ phone, page }) => {
  const scripts: string[] = [];
  page.on('request', (request) => request.resourceType() === 'script' && scripts.push(request.url()));
  await phone.start();
  expect(scripts.join()).not.toContain('leaflet');
  await phone.open('VisitOnMap');

  await button(page, 'Enter starting..').click();
  await button(page, 'Home').click();
  await expect(onMap(page, 'Lake View Road, Pune')).toBeInViewport();
  expect(scripts.join()).toContain('leaflet');
  await expect(button(page, 'Start Visit')).toBeHidden();

  await button(page, 'Lake View Road, Pune').click();
  await button(page, 'Current location').click();
  await button(page, 'Chai & Samosa House, Pune').click();
  await button(page, 'Enter destination..').click();
  await page.getByRole('searchbox').fill('ring mum');
  await button(page, 'Ring Road, Mumbai, Maharashtra, India').click();

  await page.route('**/directions/**', (route) => route.fulfill({ json: { routes: [] } }), { times: 1 });
  await button(page, 'Start Visit').click();
  await expect(page.getByText('No route found between these places.')).toBeVisible();
  const [request] = await Promise.all([page.waitForRequest('**/directions/**'), button(page, 'Start Visit').click()]);
  expect(new URL(request.url()).searchParams.get('origin')).toBe('Chai & Samosa House, Pune');
  for (const name of ['Route', 'Lake View Road, Pune', 'Ring Road, Mumbai, Maharashtra, India']) {
    await expect(onMap(page, name)).toBeInViewport();
  }
  await expect(button(page, /^(Start Visit|Chai.*)$/)).toHaveCount(0);
});

test('the track map shows the visit, and draws a track after "Check In"', async ({ phone, page }) => {
  const visit = first(fieldRecordsOf(phone.data), (record) => record.partner_note);
  await page.clock.install();
  await phone.start();
  await phone.open('FieldSalesVisitDetailsAndTrack', { voucherDataFromList: visit });
  await expect(page.getByText(`Visit No: ${visit.guid_id}`)).toBeVisible();
  await expect(page.getByText('Shift: General Shift')).toBeVisible();
  await expect(onMap(page, 'Straight line')).toBeInViewport();
  await expect(onMap(page, 'Current position')).toBeInViewport();
  await expect(onMap(page, 'Track')).toHaveCount(0);

  await button(page, 'Check In').click();
  await page.clock.fastForward(5000);
  await expect(onMap(page, 'Track')).toHaveCount(1);
});
