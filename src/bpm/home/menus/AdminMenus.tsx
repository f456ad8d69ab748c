import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { Screen } from '@/core/frame/Screen';
import { RecordRow } from '@/core/lists/RecordRow';
import type { ScreenProps } from '@/core/navigation/navigation';
import { colors, space } from '@/core/theme';
import { periodDates } from '@/core/values/periods';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { counters } from '../dashboard/counters';
import { type MenuEntry, submenuOf } from './createTaskMenu';
import { MenuPage } from './MenuPage';

/** Has no content yet; the title appears once the ticket counts have loaded. */
export function AdminDesk({ route }: ScreenProps<'BPMAdminAdminDesk'>) {
  const tickets = useRequest(() => counters.support.load(periodDates('Last 30 days')));
  return <Screen title={tickets.data ? (route.params?.pageTitle ?? 'Admin') : ''} right={<ThisWeek />} />;
}

const ThisWeek = () => (
  <View style={styles.period}>
    <Icon name="calendar" size={14} color={colors.onBrand} />
    <Text variant="caption" tone="onBrand">
      This Week
    </Text>
  </View>
);

/** From a department by its sections to the processes of a task; each level is the same screen again. */
export function CreateTaskMenu({ navigation, route }: ScreenProps<'BPMAdminCreateTaskCommonList'>) {
  const { dataRow } = route.params;
  const open = (entry: MenuEntry) =>
    entry.category === 'Divisions' || entry.category === 'Process'
      ? navigation.navigate('BPMAdminCreateTaskProcessList')
      : navigation.push('BPMAdminCreateTaskCommonList', { dataRow: entry });
  return (
    <MenuPage
      title={dataRow.name || (dataRow.category ?? '')}
      rows={submenuOf(dataRow).map((entry) => ({
        title: entry.name,
        caption: entry.description,
        family: entry.family,
        icon: entry.icon,
        onPress: () => open(entry),
      }))}
    />
  );
}

export function ProcessList() {
  return (
    <Screen title="Process">
      <View style={styles.rows}>
        {['VM Check list', 'VM Guidlines'].map((name) => (
          <RecordRow key={name} title={name} lines={[['Pending :', 2]]} icon="clipboard-outline" />
        ))}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  period: { alignItems: 'center', gap: 2 },
  rows: { paddingVertical: space(2) },
});
