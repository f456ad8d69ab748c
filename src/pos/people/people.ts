import { StackActions } from '@react-navigation/native';
import { navigationRef } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { withCode } from '@/core/values/withCode';
import { removeBenefits } from '../cart/benefits';
import type { Person } from '../records';
import { GetGlobalPOSVariables, SetGlobalPOSVariables } from '../variables';

type Opener = Parameters<typeof pick>[0];

export const isSelected = ({ id }: Person) => id > 0;

/** "9700012345(Aisha Bhatt)", or the name alone where there is no number. */
export const customerLabel = ({ PhoneNumber, name }: Person) => withCode(PhoneNumber, name);

/** Who sells to whom. */
export type SalePeople = { POSSalesPersonData: Person; POSCustomerData: Person };

/** Why nothing can go into the cart yet; '' once both people are selected. */
export function missingPerson({ POSSalesPersonData, POSCustomerData }: SalePeople = GetGlobalPOSVariables()) {
  if (!isSelected(POSSalesPersonData)) return 'Please select Sales Person!';
  return isSelected(POSCustomerData) ? '' : 'Please select Customer!';
}

/** The benefits and the ids of the products in the cart belong to the customer, so they don't outlive a change. */
export function selectCustomer(customer: Person) {
  const isSame = customer.id === GetGlobalPOSVariables().POSCustomerData.id;
  if (!isSame) removeBenefits();
  SetGlobalPOSVariables({ POSCustomerData: customer, ...(!isSame && { POSCartItemsSKUBaseRowIdsArray: [] }) });
}

export function selectSalesPerson(salesPerson: Person) {
  SetGlobalPOSVariables({ POSSalesPersonData: salesPerson });
}

/** Lets the cashier find or add the customer of the sale. Resolves with the selected one, or undefined on "Back". */
export async function pickCustomer(opener: Opener) {
  let added: Person | undefined;
  const customerAddCallBackF = () => {
    added = GetGlobalPOSVariables().POSCustomerData;
  };
  const picked = await pick(opener, 'POSCommonList', {
    flag: 'Customer',
    current: GetGlobalPOSVariables().POSCustomerData.id,
    defaultBtnInfo: {
      showDefaultBtn: true,
      defaultBtnTxt: 'Add',
      defaultBtnOnPressF: (searchText) =>
        navigationRef.dispatch(StackActions.replace('POSCustomer', { searchText, customerAddCallBackF })),
    },
  });
  if (picked) selectCustomer(picked);
  return picked ?? added;
}

/** Lets the cashier choose who new cart lines are booked to. */
export async function pickSalesPerson(opener: Opener) {
  const current = GetGlobalPOSVariables().POSSalesPersonData.id;
  const picked = await pick(opener, 'POSCommonList', { flag: 'SalesPerson', current });
  if (picked) selectSalesPerson(picked);
}

/** The sales person of one cart line; the selection stays as it is. */
export const pickLineSalesPerson = (opener: Opener) => pick(opener, 'POSCommonList', { flag: 'SalesPersonItemLevel' });
