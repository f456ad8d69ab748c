import { useNavigation } from '@react-navigation/native';
import { MenuCard } from '@/core/homes/MenuCard';
import { openByName } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { SetGlobalB2BVariables, useB2BVariables } from '@/product/public';
import { partnerRow } from '../clients/clients';

/** No screen has this name yet, so the button leaves the user in the picker. */
const defaultBtnInfo = {
  showDefaultBtn: true,
  defaultBtnTxt: 'Add',
  defaultBtnOnPressF: (searchText: string) => openByName('FieldSalesPartnerAdd', { searchText }),
};

/** The distributor and the dealer for whom the user sells. */
export function PartnerRows() {
  const navigation = useNavigation();
  const distributor = useB2BVariables((b2b) => b2b.DistributorData);
  const dealer = useB2BVariables((b2b) => b2b.DealerData);

  async function choose(flag: 'Distributor' | 'Dealer', current: number) {
    const row = await pick(navigation, 'FieldSalesCommonList', { flag, current, defaultBtnInfo });
    if (!row) return;
    const partner = partnerRow(row);
    SetGlobalB2BVariables(flag === 'Dealer' ? { DealerData: partner } : { DistributorData: partner });
  }

  return (
    <MenuCard
      rows={[
        {
          icon: 'business-outline',
          title: distributor.name || 'Select Distributor/Direct',
          onPress: () => choose('Distributor', distributor.id),
        },
        {
          icon: 'storefront-outline',
          title: dealer.name || 'Select Dealer',
          onPress: () => choose('Dealer', dealer.id),
        },
      ]}
    />
  );
}
