import { DrawerActions } from '@react-navigation/native';
import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';
import { EnumTypes } from '@/core/constants/enums';
import { useTopBarHeight } from '@/core/frame/TopBar';
import { openByName } from '@/core/navigation/navigation';
import { colors, touch } from '@/core/theme';
import { CountBadge } from '@/core/widgets/CountBadge';
import { Icon } from '@/core/widgets/Icon';

export interface MainHomeHeaderProps {
  navigation: { dispatch(action: ReturnType<typeof DrawerActions.openDrawer>): void };
  notificationCount?: number;
  /** Address of the tenant's logo; without one the middle stays empty. */
  logoUrl?: string;
  /** Brings the button of the task calendar. */
  showTasks?: boolean;
}

const allTasks = { params: { title: 'All Tasks', flag: 'UserTasks', statusId: EnumTypes.TASK_STATUS.All } };

/** The top of the dashboards. It lies over the screen, which leaves `useTopBarHeight()` free for it. */
export function MainHomeHeader({
  navigation,
  notificationCount = 0,
  logoUrl = '',
  showTasks = false,
}: MainHomeHeaderProps) {
  return (
    <View style={[styles.band, { height: useTopBarHeight() }]}>
      <Pressable
        role="button"
        aria-label="Open menu"
        onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Icon name="menu-outline" size={35} color="rgba(255,255,255,0.9)" />
      </Pressable>
      <View style={styles.middle}>
        {logoUrl ? (
          <Image source={logoUrl} contentFit="contain" style={styles.logo} accessible accessibilityLabel="Logo" />
        ) : null}
      </View>
      {showTasks && (
        <RoundButton
          icon="calendar-outline"
          size={16}
          label="Task calendar"
          onPress={() => openByName('BPMTasksCalendar', allTasks)}
        />
      )}
      <RoundButton
        icon="notifications-outline"
        size={18}
        label="Notifications"
        onPress={() => openByName('BPMNotifications')}
        count={notificationCount}
      />
    </View>
  );
}

interface RoundButtonProps {
  icon: string;
  size: number;
  label: string;
  onPress: () => void;
  count?: number;
}

function RoundButton({ icon, size, label, onPress, count }: RoundButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={count === undefined ? label : `${label}, ${count}`}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <View style={styles.circle}>
        <Icon name={icon} size={size} color={colors.onBrand} />
      </View>
      {count === undefined ? null : <CountBadge count={count} />}
    </Pressable>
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
    paddingHorizontal: 10,
    backgroundColor: colors.brand,
  },
  button: { width: touch.min, height: touch.min, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  circle: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  middle: { flex: 1, height: '100%', alignItems: 'center' },
  logo: { width: '80%', height: '100%' },
});
