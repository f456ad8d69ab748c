import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EnumTypes } from '@/core/constants/enums';
import { DrawerButton, type DrawerOpener } from '@/core/frame/DrawerButton';
import { TopBar } from '@/core/frame/TopBar';
import { go } from '@/core/navigation/navigation';
import { colors } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { Logo } from '@/core/widgets/Logo';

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

/** The top of the dashboards.  */
export function MainHomeHeader({
  navigation,
  notificationCount,
  logoUrl,
  showTasks = false,
  showBell = true,
  bellOpens = 'BPMNotifications',
  left,
}: MainHomeHeaderProps) {
  return (
    <TopBar padded>
      {left ?? <DrawerButton navigation={navigation} />}
      <View style={styles.middle}>
        <Logo uri={logoUrl} style={styles.logo} />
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
    </TopBar>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, height: '100%', alignItems: 'center' },
  logo: { width: '80%', height: '100%' },
});
