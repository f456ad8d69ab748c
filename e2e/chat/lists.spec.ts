import { bodiesOf, button, dismissAlert, expect, goBack, test } from '../phone';
import { expectConversation, expectOnSide, openConversation, row, send, startInChats } from './steps';

test('a new group, whose creation and assignment fail at first', async ({ phone, page, otherPhone }) => {
  const [inserts, assignments] = [bodiesOf(page, 'theuser_group_insert'), bodiesOf(page, 'assign_users_to_group_bulk')];
  const contact = (name: string) => page.getByRole('checkbox', { name });
  await Promise.all([startInChats(phone), otherPhone.start('staff')]);
  await button(page, 'New chat').click();
  await button(page, 'New group').click();
  await button(page, 'Next').click();
  await expect(page.getByText('Please, select group members')).toBeVisible();

  for (const name of ['Aarti', 'Daniel', 'Arjun', 'Aarti']) await contact(name).click();
  // The selection outlives a search.
  await page.getByRole('searchbox').fill('vikram');
  await contact('Vikram').click();
  await button(page, 'Next, 3').click();
  await button(page, 'Remove Arjun Reddy').click();
  await button(page, 'Create Group').click();
  await expect(page.getByText('Please, enter group name')).toBeVisible();

  // Nothing finds the group again that this may have created.
  await phone.fault({ kind: 'lost', operation: 'theuser_group_insert', times: 1 });
  await page.getByPlaceholder('Type group name here..').fill('Evening shift');
  await button(page, 'Create Group').click();
  await dismissAlert(page, 'Please, enter another group name');
  await button(page, 'Next, 2').click();

  await phone.fault({ kind: 'refuse', operation: 'assign_users_to_group_bulk', times: 1 });
  await page.getByPlaceholder('Type group name here..').fill('Late shift');
  await button(page, 'Create Group').click();
  await expect(page.getByText('The members could not be added')).toBeVisible();
  await button(page, 'Next, 2').click();
  await button(page, 'Create Group').click();
  await expectConversation(page, 'Late shift');
  expect(inserts).toEqual(
    ['Evening shift', 'Late shift'].map((name) => ({
      the_user_group_code: name,
      the_user_group_name: name,
      is_active: true,
    })),
  );
  expect(assignments.map(({ user_ids_list }) => user_ids_list)).toEqual([
    [2, 4],
    [2, 4],
  ]);

  await send(page, 'Welcome');
  await otherPhone.open('ChatFriendsList');
  await openConversation(otherPhone.page, 'Late shift');
  await expectOnSide(otherPhone.page, 'Welcome', 'left');
  await send(otherPhone.page, 'Thanks');
  await expectOnSide(otherPhone.page, 'Thanks', 'right');
  await expectOnSide(page, 'Thanks', 'left');
  await expectOnSide(page, 'Welcome', 'right');

  await goBack(page);
  await expect(contact('Daniel')).toBeChecked();
});

test.describe('in the warehouse', () => {
  test.use({ app: 'wms' });

  test('conversations are searched, and a later page repeats none', async ({ phone, page }) => {
    // The second response overlaps the first.
    const bodies = bodiesOf(page, 'BringUserChatList');
    await page.route('**/BringUserChatList', async (route) => {
      const all = await (await route.fetch()).json();
      await route.fulfill({ json: bodies.length === 1 ? { ...all, Data: all.Data.slice(0, 3) } : all });
    });
    await startInChats(phone);
    await expect(row(page, 'Nisha Thomas')).toBeVisible();
    await expect(row(page, 'Aarti Kulkarni')).toHaveCount(1);

    await button(page, 'Search').click();
    await page.getByRole('searchbox').fill('floor');
    await expect(row(page, 'Aarti Kulkarni')).toHaveCount(0);
    await openConversation(page, 'Indiranagar floor team');
    await goBack(page);
    await expect(row(page, 'Aarti Kulkarni')).toBeVisible();
    expect(bodies.map(({ search_text }) => search_text)).toEqual(['', '', 'floor', '']);
  });
});
