import { StyleSheet, View } from 'react-native';
import { DrawerButton, type DrawerOpener } from '@/core/frame/DrawerButton';
import { HeaderButton } from '@/core/frame/HeaderButton';
import { TopBar } from '@/core/frame/TopBar';
import { openByName } from '@/core/navigation/navigation';
import { useUser } from '@/core/session/session';
import { colors, space } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { Text } from '@/core/widgets/Text';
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
    <View style={styles.band}>
      <TopBar>
        <View style={styles.controls}>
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
        </View>
      </TopBar>
      <View style={styles.greeting}>
        <Text variant="figure" tone="onBrand" numberOfLines={2}>{`${greeting}, ${userName}`}</Text>
        <Text tone="onBrandSoft">{moduleName}</Text>
      </View>
    </View>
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
  band: { backgroundColor: colors.brand },
  controls: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space(2) },
  gap: { flex: 1 },
  greeting: { gap: space(1), padding: space(4), paddingTop: space(1) },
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
