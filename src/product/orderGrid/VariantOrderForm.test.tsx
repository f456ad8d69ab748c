import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { POSTAPICALL } from '@/core/backend/requests';
import { failure, success } from '@/core/backend/result';
import { SetGlobalVariables } from '@/core/session/variables';
import { confirm, toast } from '@/platform/feedback';
import { SetGlobalB2BVariables } from '../portal/variables';
import { BPMVariantsOrderForm } from './VariantOrderForm';

jest.mock('@/core/backend/requests');
jest.mock('@/platform/feedback');
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
beforeEach(() => jest.clearAllMocks());

const add = () => act(async () => fireEvent.press(screen.getByLabelText('ADD TO CART')));

const matrix = (Quantity: number) => ({
  Color: [
    {
      Name: 'Blue',
      Size: [{ Name: 'M', Quantity, allow_back_orders: true, minimum_order_quantity: 5, maximum_order_quantity: 20 }],
    },
    { Name: 'Red', Size: [{ Name: 'L', Quantity: 1, Avlqty: 0, minimum_order_quantity: 5 }] },
  ],
});

test("the store's form keeps its quantities until the user agrees, and sends nothing below a minimum", async () => {
  jest.mocked(POSTAPICALL).mockResolvedValue(success({}));
  SetGlobalVariables({ portalGuid: 'copy' });
  SetGlobalB2BVariables({ portalGuid: 'current' });
  const props = { variantsInfo: matrix(0), cancelBtnHandle: jest.fn() };
  render(<BPMVariantsOrderForm {...props} show />);

  fireEvent.changeText(screen.getByLabelText('Quantity of size M'), '1');
  fireEvent.press(screen.getByLabelText('Red, 1'));
  await add();
  expect(jest.mocked(toast).mock.calls).toEqual([['MaxQty 20 and MinQty 5']]);
  expect(POSTAPICALL).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText('Quantity of size M'), '12');
  jest.mocked(confirm).mockResolvedValueOnce(false);
  await act(async () => fireEvent.press(screen.getByLabelText('X')));
  expect(props.cancelBtnHandle).not.toHaveBeenCalled();
  screen.rerender(<BPMVariantsOrderForm {...props} />);
  screen.rerender(<BPMVariantsOrderForm {...props} show />);
  await add();
  expect(jest.mocked(POSTAPICALL).mock.lastCall?.[1]).toBe(JSON.stringify({ ...matrix(12), portal_guid: 'copy' }));
  expect(toast).toHaveBeenLastCalledWith('Added to cart successfully!');
  expect(props.cancelBtnHandle).toHaveBeenCalledTimes(1);
});

test('without back orders, a field that is below its minimum is cleared by the tap, and nothing is sent', async () => {
  const Size = [
    { Name: 'S', Quantity: 6, Avlqty: 9, minimum_order_quantity: 5 },
    { Name: 'M', Quantity: 0, Avlqty: 9, minimum_order_quantity: 5, maximum_order_quantity: 20 },
  ];
  render(<BPMVariantsOrderForm show variantsInfo={{ Color: [{ Name: 'Blue', Size }] }} />);

  fireEvent.changeText(screen.getByLabelText('Quantity of size M'), '3');
  await add();
  expect(jest.mocked(toast).mock.calls).toEqual([['Avlqty 9 MaxQty 20 and MinQty 5']]);
  expect(screen.getByLabelText('Quantity of size M').props.value).toBe('0');
  expect(POSTAPICALL).not.toHaveBeenCalled();
});

test('after a lost response, a corrected quantity of the same product is sent only after a question', async () => {
  jest.mocked(POSTAPICALL).mockResolvedValue(failure('lost'));
  jest.mocked(confirm).mockResolvedValue(false);
  const order = async (ProductSKU: string, quantity: string) => {
    render(<BPMVariantsOrderForm show variantsInfo={{ ProductSKU, ...matrix(0) }} />);
    fireEvent.changeText(screen.getByLabelText('Quantity of size M'), quantity);
    await add();
    screen.unmount();
    return [jest.mocked(POSTAPICALL).mock.calls.length, jest.mocked(confirm).mock.calls.length];
  };
  expect(await order('DV1001', '12')).toEqual([1, 0]);
  expect(await order('DV1001', '13')).toEqual([1, 1]);
  expect(await order('DV1002', '13')).toEqual([2, 1]);
});
