import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EnumTypes } from '@/core/constants/enums';
import { DrawerButton, type DrawerOpener } from '@/core/frame/DrawerButton';
import { useTopBarHeight } from '@/core/frame/TopBar';
import { go } from '@/core/navigation/navigation';
import { colors, space } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';

export interface MainHomeHeaderProps {
  navigation: DrawerOpener;
  notificationCount?: number;
  /** URL of the tenant's logo; without one the middle stays empty. */
  logoUrl?: string;
  /** Adds the task calendar button. */
  showTasks?: boolean;
  showBell?: boolean;
  bellOpens?: 'BPMNotifications' | 'B2BNotifications';
  /** Replaces the drawer button. */
  left?: ReactNode;
}

const allTasks = { params: { title: 'All Tasks', flag: 'UserTasks', statusId: EnumTypes.TASK_STATUS.All } } as const;

/** The top of the dashboards. It overlays the screen, which leaves `useTopBarHeight()` free for it. */
export function MainHomeHeader({
  navigation,
  notificationCount = 0,
  logoUrl = '',
  showTasks = false,
  showBell = true,
  bellOpens = 'BPMNotifications',
  left,
}: MainHomeHeaderProps) {
  return (
    <View style={[styles.band, { height: useTopBarHeight() }]}>
      {left ?? <DrawerButton navigation={navigation} />}
      <View style={styles.middle}>
        {logoUrl ? (
          <Image source={logoUrl} contentFit="contain" style={styles.logo} accessible accessibilityLabel="Logo" />
        ) : null}
      </View>
      {showTasks && (
        <IconButton
          icon="calendar-outline"
          color={colors.onBrand}
          label="Task calendar"
          onPress={() => go('BPMTasksCalendar', allTasks)}
        />
      )}
      {showBell && (
        <IconButton
          icon="notifications-outline"
          color={colors.onBrand}
          label="Notifications"
          onPress={() => go(bellOpens)}
          count={notificationCount}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 10,
    elevation: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space(2),
    backgroundColor: colors.brand,
  },
  middle: { flex: 1, height: '100%', alignItems: 'center' },
  logo: { width: '80%', height: '100%' },
});
