import { StyleSheet, Text, View } from 'react-native';
import { post } from '@/core/backend/legacy/requests';
import { useRequest } from '@/core/backend/legacy/useRequest';
import { Screen } from '@/core/frame/Screen';
import { RecordRow } from '@/core/lists/RecordRow';
import type { ScreenProps } from '@/core/navigation/navigation';
import { useOpening } from '@/core/navigation/useOpening';
import { colors, FontSize, space } from '@/core/theme';
import { periodDates } from '@/core/values/periods';
import { Icon } from '@/core/widgets/Icon';
import { entriesBehind, type MenuEntry } from './createTaskMenu';
import { MenuPage } from './MenuPage';

const askTickets = ({ fromDate, toDate }: { fromDate: string; toDate: string }) =>
  post('BringMyTicketsForVantricDashboard', { start_date: fromDate, end_date: toDate });

/** Still without content: the title shows once the figures are there. */
export function AdminDesk({ route }: ScreenProps<'BPMAdminAdminDesk'>) {
  const tickets = useRequest(askTickets);
  useOpening(() => tickets.load(periodDates('Last 30 days')));
  return <Screen title={tickets.answer ? (route.params?.pageTitle ?? 'Admin') : ''} right={<ThisWeek />} />;
}

const ThisWeek = () => (
  <View style={styles.period}>
    <Icon name="calendar" size={14} color={colors.onBrand} />
    <Text style={styles.periodName}>This Week</Text>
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
      rows={entriesBehind(dataRow).map((entry) => ({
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
          <RecordRow key={name} title={name} lines={['Pending : 2']} picture="" />
        ))}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  period: { alignItems: 'center', gap: 2 },
  periodName: { color: colors.onBrand, fontSize: FontSize.xs },
  rows: { paddingVertical: space(2) },
});
