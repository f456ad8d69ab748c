import { fireEvent, render, screen } from '@testing-library/react-native';
import { filterCategories, productFilterOptions } from '@/b2b/shop/list/filters';
import { POSProductListFilter } from './POSProductListFilter';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
jest.useFakeTimers();

const press = (...texts: string[]) => {
  for (const text of texts) fireEvent.press(screen.getByText(text));
};

test('"APPLY" returns attributes, brands and the first price range; it and "RESET" clear the choices', () => {
  const options = productFilterOptions({
    attribute_info: [{ attribute_name: 'Color', attribute_id: 4, attribute_value: 'Red' }],
    brands: [{ Text: 'Miravel', Value: 3 }],
    price_list: [
      { MinimumPrice: 100, MaximumPrice: '499' },
      { MinimumPrice: 500, MaximumPrice: 999 },
    ],
  });
  const onResult = jest.fn();
  render(
    <POSProductListFilter
      visible
      categories={filterCategories(options, '₹')}
      onClose={() => {}}
      filterDataBack={onResult}
    />,
  );

  press('Red', 'Brand', 'Miravel', 'Price', '₹ 500 - ₹ 999', '₹ 100 - ₹ 499', 'APPLY');
  press('APPLY');
  press('Red', 'RESET', 'APPLY');

  const nothing = { filter_data: [], price_min: 0, price_max: 0 };
  expect(onResult.mock.calls.flat()).toMatchObject([
    { filter_data: [{ filter_id: 4, filter_value: 'Red' }, { filter_value: 3 }], price_min: 100, price_max: 499 },
    nothing,
    nothing,
  ]);
});
