import { first } from '@/testing/samples';
import { auditsOf } from '../../demo-server/modules/stock/audits';
import { tasksOf } from '../../demo-server/modules/tasks/data';
import { button, expect, field, goBack, heading, sayYes, test } from '../phone';
import { scanCodes } from '../scanning';

test.use({ geolocation: { latitude: 12.97, longitude: 77.59 }, permissions: ['geolocation'] });

test('what was sent without a connection goes out at the next try, once and unasked', async ({ phone, page }) => {
  test.slow();
  const notSent = page.getByText('No connection. Nothing was sent.').filter({ visible: true }).first();

  async function sendTwice(operation: string, send: () => Promise<void>) {
    let received = 0;
    page.on('response', (response) => {
      if (response.url().endsWith(`/${operation}`)) received += 1;
    });
    await expect(notSent).toHaveCount(0);
    await page.context().setOffline(true);
    await send();
    await expect(notSent).toBeVisible();
    await page.context().setOffline(false);
    await send();
    await expect.poll(() => received).toBe(1);
    await expect(heading(page, 'Send again?')).toHaveCount(0);
  }

  await phone.start();
  const saveVisit = 'insert_update_user_attendance_field_visit';
  await phone.open('FieldSalesVisitAndAttendanceAdd', { flag: 'attendance' });
  await sendTwice(saveVisit, () => button(page, 'Check In').click());
  await expect(button(page, 'Check In, done')).toBeVisible();
  await goBack(page);

  await phone.open('FieldSalesVisitAndAttendanceAdd', { flag: 'visit' });
  await field(page, 'Comments').fill('Spring range');
  await sendTwice(saveVisit, () => button(page, 'Submit').click());
  await expect(field(page, 'Comments')).toHaveValue('');

  const task = first(
    tasksOf(phone.data),
    ({ status, process }) => status === 'Pending' && process.name === 'Stock room walk',
  );
  await phone.open('BPMQuestionnaire', { reference: { taskId: task.Id, PageTitle: task.process.name } });
  await sayYes(page);
  await sendTwice('InsertAnswersForActivity', () => button(page, 'SUBMIT').click());

  const { row_id: stockAuditId, store, lines } = first(auditsOf(phone.data), ({ status }) => status === 'Pending');
  const { sku } = first(lines);
  await phone.open('BPMAuditScan', { flag: 'audit', scanType: 'add', stockAuditId, facilityId: store.row_id });
  await sendTwice('insert_cycle_count_item', () => scanCodes(page, sku.ean));
});
