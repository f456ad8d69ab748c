import { ScreenBody } from '@/core/frame/Screen';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { CountScanner } from '@/core/scanning/CountScanner';
import { Button } from '@/core/widgets/Button';
import { addToCart } from '../cart/addToCart';
import { goodsOf } from '../cart/cart';
import { usePOSVariables } from '../variables';
import { findProduct } from './products';

/** The billing scanner: each code puts one unit into the customer's cart. */
export function POSProductScan({ navigation }: ScreenProps<'POSProductScan'>) {
  // A code can wait for those before it, and then another customer may be selected.
  const POSCustomerData = usePOSVariables((pos) => pos.POSCustomerData);
  const POSSalesPersonData = usePOSVariables((pos) => pos.POSSalesPersonData);
  const addByCode = (code: string) => addToCart(() => findProduct(code), { POSCustomerData, POSSalesPersonData });
  return (
    <ScreenBody
      header={null}
      footer={
        <>
          <Button
            kind="outline"
            icon="cart-outline"
            title="Cart"
            onPress={() => go('POSCheckOut', { flag: 'order' })}
          />
          <Button icon="list-outline" title="Products" onPress={() => go('POSProductList')} />
        </>
      }
    >
      <CountScanner navigation={navigation} scanCallBackF={addByCode} changes={goodsOf(POSCustomerData.id)} />
    </ScreenBody>
  );
}
