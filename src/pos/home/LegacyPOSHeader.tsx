import { StyleSheet, View } from 'react-native';
import { DrawerButton } from '@/core/frame/DrawerButton';
import { TopBar } from '@/core/frame/TopBar';
import type { MainHomeHeaderProps } from '@/core/homes/MainHomeHeader';
import { openByName } from '@/core/navigation/navigation';
import { colors, space } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';

type Props = Pick<MainHomeHeaderProps, 'navigation' | 'notificationCount'> & { cartCount?: number };

export function LegacyPOSHeader({ navigation, cartCount = 0, notificationCount = 0 }: Props) {
  // No screen is registered under the first two names.
  const buttons = [
    { label: 'More', icon: 'ellipsis-vertical', screen: 'DragDrop' },
    {
      label: 'Notifications',
      icon: 'notifications-outline',
      screen: 'HomeNotificationsTabNavigation',
      count: notificationCount,
    },
    { label: 'Cart', icon: 'cart-outline', screen: 'SalesCart', count: cartCount },
  ];
  return (
    <TopBar>
      <View style={styles.menu}>
        <DrawerButton navigation={navigation} />
      </View>
      <View style={styles.buttons}>
        {buttons.map(({ screen, ...button }) => (
          <IconButton
            key={screen}
            {...button}
            showsZero={button.count !== undefined}
            color={colors.onBrand}
            onPress={() => openByName(screen)}
          />
        ))}
      </View>
    </TopBar>
  );
}

const styles = StyleSheet.create({
  menu: { flex: 1, alignItems: 'flex-start', paddingLeft: space(2) },
  buttons: { flexDirection: 'row', paddingRight: space(2) },
});
