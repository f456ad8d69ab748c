import { button, expect, heading, systemBack, test } from '../phone';

/** Each tile, with a text of the screen that it opens. */
const tiles = {
  'Team Chat': 'Chats',
  'Bot Support': 'Trevalo Bot',
  AnimationSurvey: '01/04',
  SKUSearch: 'Product Details',
  ReferEarnEcom: 'Your Referral Code',
  RelatedItem: 'Related Item',
  ScanEcom: 'RECOGNITION POINTS',
  NewInsights1: 'Rider Compliments',
  DeviceNotFound: 'Try different item',
  LanguageSet: 'Language Selection',
  NewDashboard: 'My Activities',
  BoxDashboard: 'My Performance MTD',
  LombaHome: 'TOP TRENDING',
  ProfileDashboard: 'Change Password',
  BPMAdmin: 'Manage',
};

test('the developer index opens every tile that has a screen', async ({ phone, page }) => {
  test.slow();
  await phone.start();
  await phone.open('pagesNeedToUse');
  await expect(button(page, 'OTPRequest')).toBeDisabled();

  for (const [tile, text] of Object.entries(tiles)) {
    await test.step(tile, async () => {
      await button(page, tile).click();
      await expect(heading(page, 'Useful forms')).toBeHidden();
      await expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
      if (tile === 'BoxDashboard') await button(page, 'OK').click();
      await systemBack(page);
    });
  }
});
