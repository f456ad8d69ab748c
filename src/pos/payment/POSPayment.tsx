import type { ScreenProps } from '@/core/navigation/navigation';
import { StrayCodes } from '@/core/scanning/StrayCodes';
import { OrderPayment } from './OrderPayment';
import { ReturnPayment } from './ReturnPayment';

/** Takes the payment of a bill, or refunds a return. */
export function POSPayment(props: ScreenProps<'POSPayment'>) {
  return (
    <>
      <StrayCodes />
      {props.route.params.flag === 'return' ? <ReturnPayment {...props} /> : <OrderPayment {...props} />}
    </>
  );
}
