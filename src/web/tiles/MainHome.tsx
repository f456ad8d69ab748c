import { StyleSheet, View } from 'react-native';
import { storeHomeScreens } from '@/bpm/home/screens';
import { modulesData } from '@/core/constants/modules';
import { ModuleBar } from '@/core/homes/ModuleBar';
import { openByName, type ScreenProps } from '@/core/navigation/navigation';
import { ModuleHomeHeader } from './ModuleHomeHeader';

const DashboardTabNavigator = storeHomeScreens.DashboardTabNavigator();

/** A prototype home: shortcut tiles above the store's tabs. Its count and its selected tile are fixed. */
export function MainHome({ navigation }: ScreenProps<'MainHome'>) {
  return (
    <View style={styles.screen}>
      <ModuleHomeHeader navigation={navigation} notificationCount={10} />
      <ModuleBar
        rows={modulesData.data}
        keyOf={(row) => row.row_id}
        isSelected={(row) => row.row_id === 1}
        onPress={({ navigateTo = '', link }) => openByName(navigateTo, link === undefined ? undefined : { link })}
      />
      <DashboardTabNavigator />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
