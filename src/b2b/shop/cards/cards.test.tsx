import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { currentUser, SetGlobalConstants } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { storeProductRow } from '../productRow';
import { ProductGridCard } from './ListedCards';
import { RelatedProductCard } from './RelatedProductCard';

jest.mock('@/platform/feedback');

test.each([
  [0, true],
  ['0', true],
  [3, false],
  [-1, false],
  [null, false],
])('a sellable quantity of %p is out of stock: %p', (sellable_quantity, isOut) => {
  const row = storeProductRow({ sellable_quantity });
  render(<ProductGridCard dataRow={row} currencySymbol="₹" navigateCallBack={() => {}} />);
  expect(screen.queryByText('Out Of Stock') !== null).toBe(isOut);
});

test.each([
  ['Add to cart', 0, 200, 'insert_cart_item', ',"is_main_sku":true', 'Added to cart successfully!'],
  ['Add to wishlist', 4, 500, 'insert_wishlist_item', '', 'Adding to wishlist failed!'],
])('a related product: %s', async (label, StoreId, api_status_id, operation, extra, message) => {
  jest.spyOn(console, 'log').mockImplementation();
  SetGlobalConstants({ GlobalUrl: 'https://t.test/', UserData: { ...currentUser(), UserId: 7, StoreId } });
  global.fetch = jest.fn(async () => new Response(JSON.stringify({ api_status_id })));
  const texts = { guid_id: 'g', the_sku: 'A', the_sku_name: 'Cap', the_sku_image: '', unavailable: '' };
  const row = { ...texts, product_id: 1, row_Id: 2, mrp: 99, selling_price: 66, available_qty: 1 };
  render(<RelatedProductCard dataRow={row} />, { wrapper: NavigationContainer });

  fireEvent.press(screen.getByLabelText(label));
  await waitFor(() => expect(jest.mocked(toast).mock.lastCall?.[0]).toBe(message));
  expect(fetch).toHaveBeenCalledWith(
    `https://t.test/${operation}`,
    expect.objectContaining({ body: `{"customer_id":7,"item_id":2,"selling_price":66${extra}}` }),
  );
});
