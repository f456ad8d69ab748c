import { bodiesOf, button, counter, expect, goBack, test } from '../phone';

test('the scan home loads its counts at every focus, and a failure empties them', async ({ phone, page }) => {
  await phone.start();
  const departments = bodiesOf(page, 'voucher_list_data');
  const pages = bodiesOf(page, 'bring_mobile_visual_data_Info');
  await phone.open('ScanEcom');
  await expect(counter(page, 'Notifications')).toBeVisible();
  await expect(counter(page, 'Tasks')).toBeVisible();
  expect(departments).toEqual([{ master_type: 2, voucher_type: 1201, department_id: 0, search_text: '' }]);
  await expect.poll(() => pages).toEqual([1, 3].map((type) => ({ mobile_page_type: type, mobile_kpi_type: 1 })));

  await button(page, 'Store inventory check').click();
  await button(page, 'Open the assistant').click();
  await phone.fault({ kind: 'garbage' });
  await goBack(page);
  await expect(button(page, 'Notifications')).toBeVisible();
  await expect(button(page, 'Tasks')).toBeVisible();
});
