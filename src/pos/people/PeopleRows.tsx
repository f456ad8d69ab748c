import { useNavigation } from '@react-navigation/native';
import { usePOSVariables } from '../variables';
import { customerLabel, isSelected, pickCustomer, pickSalesPerson } from './people';
import { SelectionRow } from './SelectionRow';

export function SalesPersonRow() {
  const navigation = useNavigation();
  const salesPerson = usePOSVariables((pos) => pos.POSSalesPersonData);
  return (
    <SelectionRow
      subject="Sales Person"
      icon="person-outline"
      value={isSelected(salesPerson) ? salesPerson.name : undefined}
      onPress={() => pickSalesPerson(navigation)}
    />
  );
}

export function CustomerRow() {
  const navigation = useNavigation();
  const customer = usePOSVariables((pos) => pos.POSCustomerData);
  return (
    <SelectionRow
      subject="Customer"
      icon="person-outline"
      value={isSelected(customer) ? customerLabel(customer) : undefined}
      onPress={() => pickCustomer(navigation)}
    />
  );
}
