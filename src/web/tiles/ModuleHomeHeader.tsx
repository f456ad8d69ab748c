import { StyleSheet, View } from 'react-native';
import { DrawerButton, type DrawerOpener } from '@/core/frame/DrawerButton';
import { TopBar } from '@/core/frame/TopBar';
import { go } from '@/core/navigation/navigation';
import { colors, space, touch } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { ProductLogo } from '@/core/widgets/Logo';

interface ModuleHomeHeaderProps {
  navigation?: DrawerOpener;
  /** Shown on both the calendar and the bell. */
  notificationCount?: number;
  showModulesF?: () => void;
}

/** The tile home's top bar: drawer button, product logo and four shortcuts. */
export function ModuleHomeHeader({ navigation, notificationCount: count = 0, showModulesF }: ModuleHomeHeaderProps) {
  const shortcuts = [
    { icon: 'mic-outline', label: 'Search products', onPress: () => go('AutoSearch') },
    { icon: 'calendar-outline', label: 'Calendar', count, onPress: () => go('NormalCalendar') },
    { icon: 'notifications-outline', label: 'Notifications', count, onPress: () => go('BPMNotifications') },
    { icon: 'ellipsis-vertical', label: 'Modules', onPress: () => showModulesF?.() },
  ];

  return (
    <TopBar>
      <View style={styles.bar}>
        <DrawerButton navigation={navigation} />
        <ProductLogo style={styles.logo} />
        {shortcuts.map((shortcut) => (
          <View key={shortcut.label} style={styles.plate}>
            <IconButton {...shortcut} size={20} color={colors.onBrand} />
          </View>
        ))}
      </View>
    </TopBar>
  );
}

const styles = StyleSheet.create({
  bar: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(1),
    paddingHorizontal: space(2),
  },
  logo: { width: space(16), height: '100%', flexShrink: 1, marginRight: 'auto' },
  plate: { borderRadius: touch.min / 2, backgroundColor: colors.onBrandWash },
});
