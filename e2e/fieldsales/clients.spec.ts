import type { Page } from '@playwright/test';
import { bodiesOf, button, choose, expect, field, goBack, heading, radio, tab, test } from '../phone';

test.use({ app: 'fieldsales' });

test.beforeEach(async ({ phone, page }) => {
  await phone.start();
  await button(page, 'Clients').click();
  await expect(heading(page, 'Clients(23)')).toBeVisible();
  await button(page, 'Add a New Client').click();
  await button(page, /^Client Type/).click();
  await radio(page, 'Dealer').click();
  await field(page, 'Name').fill('Mayur Garments');
  await field(page, 'Code').fill('MG1');
  await field(page, 'POSTAL PIN').fill('411014');
});

const chooseDistributor = (page: Page) => choose(page, 'Distributor', 'DS506(Hooghly Trade Links)');

test('a dealer needs a distributor, and is found in the lists once added', async ({ page }) => {
  const companies = bodiesOf(page, 'company_insert');
  const assignments = bodiesOf(page, 'insert_update_company_assigned');
  await button(page, 'Save').click();
  await expect(page.getByText('Please, fill mandatory fields!!')).toBeVisible();
  await button(page, /^ok$/i).click();

  await chooseDistributor(page);
  await field(page, 'Brand Name').fill('Mayur');
  await field(page, 'Phone').fill('9600000001');
  await field(page, 'Email').fill('shop@mayur.test');
  await field(page, 'GSTIN').fill('27DEMO');
  await field(page, 'Description').fill('Two floors');
  await button(page, 'Save').click();
  await expect(page.getByText('Client added successfully!!')).toBeVisible();
  await expect(field(page, 'Code')).toHaveValue('');
  expect(companies).toEqual([
    {
      the_company_code: 'MG1',
      the_company_name: 'Mayur Garments',
      the_company_type: 1,
      the_company_email: 'shop@mayur.test',
      the_company_phone: '9600000001',
      the_company_gst: '27DEMO',
      postal_pin: '411014',
      notes: 'Two floors',
      brand_name: 'Mayur',
    },
  ]);
  expect(assignments).toEqual([
    { list_type: 'Partners', select: true, guid_id: expect.any(String), update_row_id: 506, master_type: 1 },
  ]);

  await goBack(page);
  await expect(heading(page, 'Clients(24)')).toBeVisible();
  await page.getByRole('searchbox').fill('mayur');
  await expect(heading(page, 'Clients(1)')).toBeVisible();
  await expect(page.getByText('Mayur Garments(MG1)')).toBeVisible();
  await expect(page.getByText('Email: shop@mayur.test')).toBeVisible();
  await tab(page, 'Distributors').click();
  await expect(page.getByText('No data found')).toBeVisible();
  await tab(page, 'Dealers').click();
  await expect(page.getByText('Phone: 9600000001')).toBeVisible();
  await page.getByRole('searchbox').fill('');
  await expect(heading(page, 'Clients(16)')).toBeVisible();
});

test('a refused client stays in the form, and a refused or lost assignment can be retried', async ({ phone, page }) => {
  await chooseDistributor(page);
  await phone.fault({ kind: 'refuse', operation: 'company_insert', times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText('Failed to add client!')).toBeVisible();
  await expect(field(page, 'Code')).toHaveValue('MG1');

  await phone.fault({ kind: 'refuse', operation: 'insert_update_company_assigned', times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText('could not be assigned to Hooghly Trade Links')).toBeVisible();
  await page.route('**/insert_update_company_assigned', (route) => route.abort(), { times: 1 });
  await button(page, 'Try again').click();
  await expect(page.getByText('may not have been assigned to Hooghly Trade Links')).toBeVisible();
  await button(page, 'Try again').click();
  await expect(field(page, 'Code')).toHaveValue('');
  await goBack(page);
  await tab(page, 'Dealers').click();
  await expect(heading(page, 'Clients(16)')).toBeVisible();
});

test('after a lost response, the same code is sent again only after a confirmation', async ({ phone, page }) => {
  const companies = bodiesOf(page, 'company_insert');
  await chooseDistributor(page);
  await phone.fault({ kind: 'lost', operation: 'company_insert', times: 1 });
  await button(page, 'Save').click();
  await expect(page.getByText('This may have been saved.')).toBeVisible();

  await field(page, 'Phone').fill('9600000002');
  await button(page, 'Save').click();
  await expect(page.getByText('Send again?')).toBeVisible();
  expect(companies).toHaveLength(1);
});
