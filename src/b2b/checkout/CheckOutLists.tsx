import { pickerLists } from '@/core/lists/PickerListScreen';
import { byName, fixedSource, wholeSource } from '@/core/lists/pickerSources';
import type { ScreenProps } from '@/core/navigation/navigation';
import { billToParties } from './choices';
import { loadDistributors, loadFacilities, loadRetailers } from './requests';

const deliveryModes = [
  { id: 0, name: 'Delivery - Prepaid' },
  { id: 1, name: 'Prepaid - Pickup' },
  { id: 2, name: 'Cash on Delivery' },
  { id: 3, name: 'COD - Pickup' },
];

const Picker = pickerLists({
  CheckOutLists: {
    keyedBy: 'flag',
    sources: {
      Distributor: wholeSource(loadDistributors, byName),
      Retailer: wholeSource(loadRetailers, byName),
      'To Facility': ({ partnerId = 0 }) => wholeSource(() => loadFacilities(partnerId), byName),
      'Mode of Delivery': fixedSource(deliveryModes, byName),
      'Bill To': fixedSource(billToParties, byName),
    },
  },
});

/** The checkout's picker, whose callback has a name of its own. */
export function CheckOutLists({ navigation, route }: ScreenProps<'CheckOutLists'>) {
  const params = { ...route.params, callbackmethod: route.params?.selectHandle };
  return <Picker navigation={navigation} route={{ name: route.name, params }} />;
}
