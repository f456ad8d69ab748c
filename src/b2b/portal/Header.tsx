import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { useReturn } from '@/core/focus/useReturn';
import { DrawerButton } from '@/core/frame/DrawerButton';
import { BackButton, TopBar } from '@/core/frame/TopBar';
import { go } from '@/core/navigation/navigation';
import { colors, radius, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { Logo } from '@/core/widgets/Logo';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { loadStores, useB2BVariables } from '@/product/public';
import { BagButton } from './BagButton';
import { StoresPanel } from './StoresPanel';

export const searchPlaceholder = 'Search for Products, Brands and More';

interface HeaderProps {
  cartCount?: number;
  showSearch?: boolean;
  showBackBtn?: boolean;
}

/** The top of the shop, with the choice of the store. */
export function Header({ cartCount, showSearch = false, showBackBtn = false }: HeaderProps) {
  const navigation = useNavigation();
  const portalGuid = useB2BVariables((b2b) => b2b.portalGuid);
  const logo = useB2BVariables((b2b) => b2b.PortalData.portal_logo);
  const stores = useRequest(loadStores, portalGuid, { enabled: portalGuid !== '' });
  useReturn(() => stores.message && stores.reload());
  const [showsStores, setShowsStores] = useState(false);

  return (
    <View style={styles.band}>
      <TopBar padded>
        {showBackBtn ? <BackButton navigation={navigation} /> : null}
        <DrawerButton navigation={navigation} />
        <View style={styles.middle}>
          <Logo uri={logo} align="left" style={styles.logo} />
        </View>
        <IconButton
          icon="storefront-outline"
          label="Stores"
          size={22}
          color={colors.onBrand}
          onPress={() => setShowsStores(true)}
        />
        <BagButton count={cartCount} />
      </TopBar>
      {showSearch ? (
        <Touchable onPress={() => go('ProductAutoSearch')} style={styles.search}>
          <Icon name="search" size={20} color={colors.textSoft} />
          <Text tone="soft" numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.placeholder}>
            {searchPlaceholder}
          </Text>
        </Touchable>
      ) : null}
      <StoresPanel visible={showsStores} stores={stores} onClose={() => setShowsStores(false)} />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { backgroundColor: colors.brand },
  middle: { flex: 1, height: '60%', paddingHorizontal: space(2) },
  logo: { flex: 1, maxWidth: 160 },
  search: {
    minHeight: touch.min,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    marginHorizontal: space(4),
    marginBottom: space(3),
    paddingHorizontal: space(3),
    borderRadius: radius.control,
    backgroundColor: colors.card,
  },
  placeholder: { flex: 1 },
});
