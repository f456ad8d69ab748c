import { Screen } from '@/core/frame/Screen';
import { MenuCard } from '@/core/homes/MenuCard';
import { go } from '@/core/navigation/navigation';
import { noEffect } from '../noEffect';
import { TotalPayable } from './TotalPayable';

const methods = [
  { title: 'Pay Online', icon: 'globe-outline', onPress: noEffect },
  { title: 'Using Swipe/Insert Card', icon: 'card-outline', onPress: noEffect },
  { title: 'Pay by Cash', icon: 'cash-outline', onPress: () => go('CollectCash') },
];

/** The first step of a mock payment. */
export function PaymentMethod() {
  return (
    <Screen title="Payment" scroll>
      <TotalPayable />
      <MenuCard rows={methods} />
    </Screen>
  );
}
