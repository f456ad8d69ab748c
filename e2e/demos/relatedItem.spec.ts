import { sampleRow } from '@/demos/relatedItem/sampleRow';
import { first } from '@/testing/samples';
import { portal, portalStoresOf } from '../../demo-server/modules/shop/portal';
import { bodiesOf, button, expect, goBack, heading, holdBack, test } from '../phone';

test.use({ app: 'b2b' });

test('the related item goes into cart and wish list, and its details replace it', async ({ phone, page }) => {
  await phone.start();
  await phone.preset({ b2b: { portalGuid: portal.guid_id, StoreId: first(portalStoresOf(phone.data)).row_id } });
  const dataRow = sampleRow(phone.data);
  const bodies = bodiesOf(page, 'insert_cart_item');
  await phone.open('RelatedItem', { dataRow });
  await button(page, 'Add to cart').click();
  await expect(page.getByText('Added to cart successfully!')).toBeVisible();
  expect(bodies).toEqual([{ customer_id: expect.any(Number), item_id: dataRow.row_Id, selling_price: 820 }]);

  const release = await holdBack(page, 'insert_wishlist_item');
  await button(page, 'Add to wishlist').click();
  await expect(page.getByText('LOADING...')).toBeVisible();
  release();
  await expect(page.getByText('Added to wishlist successfully!')).toBeVisible();

  await button(page, /25\.46% Off/).click();
  await expect(page.getByText(dataRow.the_sku_name).filter({ visible: true }).first()).toBeVisible();
  await goBack(page);
  await expect(button(page, 'Open menu')).toBeVisible();
  await expect(heading(page, 'Related Item')).toBeHidden();
});
