import { ThankYouScreen } from '@/core/frame/ThankYouScreen';
import type { ScreenProps } from '@/core/navigation/navigation';

/** Confirms a purchase order. */
export function Thanq({ navigation, route }: ScreenProps<'Thanq'>) {
  return (
    <ThankYouScreen
      picture={require('../../../assets/ShakeHand.jpg')}
      headline="Thanks for shopping with us!!"
      number={{ caption: 'Your order no is:', text: route.params?.OrderNo ?? '' }}
      main={{ title: 'Continue Shopping', onPress: () => navigation.popToTop() }}
    />
  );
}
