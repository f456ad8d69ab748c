import { useNavigation } from '@react-navigation/native';
import { usePOSVariables } from '@/core/session/variables';
import { customerLabel, isSelected, pickCustomer, pickSalesPerson } from './people';
import { SelectionRow } from './SelectionRow';

/** `onPress` replaces the picker of the sale's sales person, as a cart line needs. */
export function SalesPersonRow({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  const salesPerson = usePOSVariables((pos) => pos.POSSalesPersonData);
  return (
    <SelectionRow
      subject="Sales Person"
      icon="person-outline"
      value={isSelected(salesPerson) ? salesPerson.name : undefined}
      onPress={onPress ?? (() => pickSalesPerson(navigation))}
    />
  );
}

/** `onPress` is for hosts that act on the result of `pickCustomer`. */
export function CustomerRow({ onPress }: { onPress?: () => void }) {
  const navigation = useNavigation();
  const customer = usePOSVariables((pos) => pos.POSCustomerData);
  return (
    <SelectionRow
      subject="Customer"
      icon="person-outline"
      value={isSelected(customer) ? customerLabel(customer) : undefined}
      onPress={onPress ?? (() => pickCustomer(navigation))}
    />
  );
}
