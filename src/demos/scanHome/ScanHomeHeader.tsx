import { StyleSheet, View } from 'react-native';
import { DrawerButton, type DrawerOpener } from '@/core/frame/DrawerButton';
import { HeaderButton } from '@/core/frame/HeaderButton';
import { TopBar } from '@/core/frame/TopBar';
import { GreetingBand } from '@/core/homes/GreetingBand';
import { openByName } from '@/core/navigation/navigation';
import { useUser } from '@/core/session/session';
import { colors, space } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import type { HeaderCounts } from './scanHome';

interface ScanHomeHeaderProps {
  navigation: DrawerOpener;
  greeting: string;
  moduleName: string;
  counts?: HeaderCounts;
}

/** Apart from the drawer, its buttons name screens that don't exist yet. */
export function ScanHomeHeader({ navigation, greeting, moduleName, counts }: ScanHomeHeaderProps) {
  const userName = useUser().UserName;
  return (
    <>
      <TopBar padded>
        <DrawerButton navigation={navigation} />
        <HeaderButton title="Home" onPress={() => openByName('CreateProduct')} />
        <View style={styles.gap} />
        <IconButton
          icon="ellipsis-horizontal"
          label="More"
          color={colors.onBrand}
          onPress={() => openByName('DragDrop')}
        />
        <CountButton
          icon="notifications-outline"
          label="Notifications"
          count={counts?.notification_count}
          onPress={() => openByName('HomeNotificationsTabNavigation')}
        />
        <CountButton
          icon="calendar-outline"
          label="Tasks"
          count={counts?.tasks_count}
          onPress={() => openByName('HomeTasks', { reference: { flag: 'UserTasks' } })}
        />
      </TopBar>
      <GreetingBand title={`${greeting}, ${userName}`} caption={moduleName} />
    </>
  );
}

/** Its badge is empty while the count is unknown. */
const CountButton = (button: { icon: string; label: string; count?: number; onPress: () => void }) => (
  <View>
    <IconButton {...button} color={colors.onBrand} showsZero={button.count !== undefined} />
    {button.count === undefined ? <View style={styles.emptyBadge} /> : null}
  </View>
);

const styles = StyleSheet.create({
  gap: { flex: 1 },
  emptyBadge: {
    position: 'absolute',
    top: space(2),
    right: space(2),
    padding: space(1),
    borderRadius: space(1),
    backgroundColor: colors.danger,
    pointerEvents: 'none',
  },
});
