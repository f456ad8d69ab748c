import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type RequestState, useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { DataConstants } from '@/core/constants/lists';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { space } from '@/core/theme';
import { dateTimeText } from '@/core/values/dates';
import { GetCorrespondingName } from '@/core/values/lookups';
import { Badge } from '@/core/widgets/Badge';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { type DetailRow, DetailRows } from '@/core/widgets/DetailRows';
import { ExpandHeading } from '@/core/widgets/ExpandHeading';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { Text } from '@/core/widgets/Text';
import { type AttendanceFieldVisit, loadRecord, namesOf, setVisitInProgress } from '../record';
import { AddTaskButton } from './AddTaskButton';
import { LinkSection } from './LinkSection';
import { changeStatus, loadLinks } from './requests';

/** A visit or attendance record, with the orders, next visits and tasks that are linked to it. */
export function FieldSalesVisitDetails({ navigation, route }: ScreenProps<'FieldSalesVisitDetails'>) {
  const { orderDetailsFromList, flag } = route.params;
  const { guid_id: guid = '', code = '', created_date } = orderDetailsFromList ?? {};
  const visit = useRequest(loadRecord, guid, { reloadOn: ['return'] });
  // What the user has added or worked on must show: it would be added, or submitted, again.
  const links = useRequest(loadLinks, guid, { reloadOn: ['change'] });
  const statusChange = useSubmit();
  const isFocused = useIsFocused();

  // Doesn't wait for the response: on a bad line, an order would go to the visit before.
  useEffect(() => {
    if (isFocused && flag !== 'attendance') setVisitInProgress(guid, visit.data?.row_id);
  }, [isFocused, flag, guid, visit.data]);

  async function pickStatus(current: number) {
    const status = await pick(navigation, 'FieldSalesCommonList', { flag: 'FieldVisitStatus', current });
    if (!status) return;
    await statusChange.submit(async () => {
      if ((await changeStatus(guid, status.id)).outcome !== 'refused') visit.reload();
    });
  }

  const statusRow = ({ status_id }: AttendanceFieldVisit): DetailRow => [
    'Status:',
    <View key="status" style={styles.status}>
      <StatusBadge id={status_id} />
      <Button kind="text" title="Change" busy={statusChange.busy} onPress={() => pickStatus(status_id)} />
    </View>,
  ];

  return (
    <Screen title={visit.data?.voucher_number || code} footer={<AddTaskButton guid={guid} visit={visit.data} />}>
      <ScrollView contentContainerStyle={styles.page}>
        <DetailsCard>
          <Progress request={visit} />
          {visit.data ? <DetailRows rows={[...factRows(visit.data, created_date), statusRow(visit.data)]} /> : null}
        </DetailsCard>
        <View style={styles.tasks}>
          <Text role="heading" variant="heading">
            Tasks
          </Text>
          <Progress request={links} />
        </View>
        {links.data?.map((section) => (
          <LinkSection key={section.common_name} section={section} />
        ))}
      </ScrollView>
    </Screen>
  );
}

function factRows(visit: AttendanceFieldVisit, createdOn?: string): DetailRow[] {
  const { purpose, partner, location } = namesOf(visit);
  const facts: [string, string][] = [
    ['No:', visit.voucher_number],
    ['Assigned To:', visit.user_name],
    ['Purpose:', purpose],
    ['Partner:', partner],
    ['Location:', location],
    ['Created On:', dateTimeText(createdOn)],
    ['Visit On:', dateTimeText(visit.from_date)],
  ];
  return facts.map(([label, value]) => [label, value || '–']);
}

function StatusBadge({ id }: { id: number }) {
  const name = GetCorrespondingName(DataConstants.FieldVisitStatusData, id);
  const tone = name === 'pending' ? 'warning' : name === 'completed' ? 'good' : 'brand';
  return name ? <Badge text={name} tone={tone} /> : null;
}

/** A spinner until the first response, and a banner after a failed one. */
function Progress({ request: { data, message, reload } }: { request: RequestState<unknown> }) {
  if (!message) return data ? null : <LoadingOrError message="" onRetry={reload} />;
  return (
    <View style={styles.failure}>
      <RetryBanner message={message} onRetry={reload} />
    </View>
  );
}

function DetailsCard({ children }: { children: ReactNode }) {
  const [isOpen, setOpen] = useState(true);
  return (
    <Card style={styles.card}>
      <ExpandHeading title="Details" isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      {isOpen ? children : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { paddingBottom: space(4) },
  card: { gap: 0, margin: space(4), paddingTop: space(1) },
  /** The button's touch target reaches into the row's padding. */
  status: { flexDirection: 'row', alignItems: 'center', marginVertical: -space(3), marginRight: -space(3) },
  failure: { marginBottom: space(3) },
  tasks: { gap: space(2), paddingHorizontal: space(4) },
});
