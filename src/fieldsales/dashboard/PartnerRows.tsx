import { useNavigation } from '@react-navigation/native';
import { MenuCard } from '@/core/homes/MenuCard';
import { pick } from '@/core/navigation/pick';
import { SetGlobalB2BVariables, useB2BVariables } from '@/product/public';
import { partnerRow } from '../clients/clients';

/** There is no form for a new partner yet. */
const defaultBtnInfo = { showDefaultBtn: true, defaultBtnTxt: 'Add' };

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
