import { type DrawerContentComponentProps, useDrawerStatus } from '@react-navigation/drawer';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ModuleRow } from '@/core/constants/modules';
import { logError } from '@/core/log';
import { openByName } from '@/core/navigation/navigation';
import { type Auth, useAuth } from '@/core/session/auth';
import { SetGlobalConstantsAppType } from '@/core/session/persistence';
import { useSession, useUser } from '@/core/session/session';
import type { UserData } from '@/core/session/user';
import { colors, space } from '@/core/theme';
import { Avatar } from '@/core/widgets/Avatar';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { localStore } from '@/platform/storage/localStore';
import { inertProps } from '@/platform/ui/inert';
import { DrawerRow } from './DrawerRow';
import { rowsOfModules } from './drawerRows';

type Props = {
  navigation: DrawerContentComponentProps['navigation'];
  /** The modules that this drawer knows; the user's account chooses among them. */
  modules: readonly ModuleRow[];
  /** Rows below the modules. */
  rows: readonly ModuleRow[];
  /** The line under the user's name. */
  caption?: (user: UserData) => string;
  iconSize?: number;
  /** Marks the module in use. */
  showsCurrent?: boolean;
  /** A control at the end of a row. */
  extraOf?: (row: ModuleRow) => ReactNode;
  footer?: ReactNode;
};

/** What every drawer shares: who is signed in, the modules of the account, and further rows. */
export function DrawerFrame({ navigation, modules, rows, caption, iconSize, showsCurrent, extraOf, footer }: Props) {
  const auth = useAuth();
  const user = useUser();
  const appType = useSession((session) => session.AppType);
  const isClosed = useDrawerStatus() === 'closed';
  const { bottom } = useSafeAreaInsets();

  const press = (row: ModuleRow) => {
    navigation.closeDrawer();
    if (row.label === 'Log out') auth.signOut();
    else if (row.module) switchModule(row.module.toLowerCase(), auth);
    else openByName(row.navigateTo ?? '', row.params);
  };

  const renderRow = (row: ModuleRow) => (
    <DrawerRow
      key={row.id}
      row={row}
      iconSize={iconSize}
      isCurrent={showsCurrent && Boolean(row.module) && row.module?.toLowerCase() === appType}
      onPress={() => press(row)}
    >
      {extraOf?.(row)}
    </DrawerRow>
  );

  const moduleRows = rowsOfModules(user.Modules, modules);
  return (
    <View {...inertProps(isClosed)} style={[styles.drawer, { paddingBottom: bottom }]}>
      <Touchable
        aria-label={`Profile of ${user.UserName}`}
        onPress={() => {
          navigation.closeDrawer();
          openByName('ProfileDashboard');
        }}
        style={styles.user}
      >
        <Avatar name={user.UserName} uri={user.ProfilePicUrl} />
        <View>
          <Text variant="heading" tone="onBrand" strong numberOfLines={2}>
            {user.UserName}
          </Text>
          {caption ? (
            <Text variant="caption" tone="onBrandSoft" numberOfLines={1}>
              {caption(user)}
            </Text>
          ) : null}
        </View>
      </Touchable>
      <ScrollView contentContainerStyle={styles.rows} keyboardShouldPersistTaps="handled">
        {moduleRows.map(renderRow)}
        {moduleRows.length > 0 && <View style={styles.line} />}
        {rows.map(renderRow)}
      </ScrollView>
      {footer}
    </View>
  );
}

/** A launch restores the session for the app type that is stored, with a fresh home. */
async function switchModule(appType: string, auth: Auth) {
  try {
    await localStore.setItem('AppType', appType);
    await SetGlobalConstantsAppType();
    auth.update({ appType });
  } catch (error) {
    logError(error, 'Module switch');
  }
}

const styles = StyleSheet.create({
  drawer: { flex: 1, backgroundColor: colors.card },
  user: { gap: space(3), padding: space(4), backgroundColor: colors.brand },
  rows: { paddingVertical: space(2) },
  line: { height: 1, marginVertical: space(2), backgroundColor: colors.line },
});
