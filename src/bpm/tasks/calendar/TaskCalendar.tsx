import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { post } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { Agenda } from '@/core/calendar/Agenda';
import { EnumTypes, QOVStringConsts } from '@/core/constants/enums';
import { FilterChips } from '@/core/filters/FilterChips';
import { ChoiceSheet } from '@/core/forms/ChoiceSheet';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { asChoice, loadStatuses } from '@/core/statuses/statuses';
import { colors, space } from '@/core/theme';
import * as s from '@/core/values/shape';
import { LineWithBadge } from '@/core/widgets/Badge';
import { Card } from '@/core/widgets/Card';
import { Fact } from '@/core/widgets/Fact';
import { IconButton } from '@/core/widgets/IconButton';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { Text } from '@/core/widgets/Text';
import { openTask } from '../openTask';
import { statusPill } from '../taskRecord';
import { type CalendarParams, type CalendarTask, calendarRequest, calendarTask, calendarTitle } from './calendar';

const { All, Expired } = EnumTypes.TASK_STATUS;

/** Tasks by the day they are due. */
export function TaskCalendar({ route }: ScreenProps<'BPMTasksCalendar'>) {
  const params: CalendarParams = route.params?.params ?? { flag: 'UserTasks', statusId: Expired };
  const [status, setStatus] = useState(params.statusId ?? All);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const menu = useRequest(loadStatuses, QOVStringConsts.task, { reloadOn: ['return'] });
  const agenda = useRequest(loadAgenda, calendarRequest(params, status), { reloadOn: ['return', 'change'] });
  const statuses = menu.data?.map(asChoice) ?? [];

  const retry = () => {
    menu.reload();
    agenda.reload();
  };
  const chosen = statuses.find(({ id }) => id === status && status !== All);
  const failure = agenda.message && 'Something went wrong !!!';
  // After a failed reload, a task that was just submitted would still show as pending.
  const isStale = agenda.data !== undefined && failure !== '';

  return (
    <Screen
      title={calendarTitle(params)}
      right={
        <IconButton
          icon="ellipsis-vertical"
          label="Status"
          color={colors.onBrand}
          onPress={() => setMenuOpen(true)}
          disabled={statuses.length === 0}
        />
      }
    >
      <Agenda
        items={agenda.data?.Data ?? {}}
        keyOf={(task) => task.id}
        renderItem={(task) => <TaskCard task={task} />}
        header={
          isStale ? (
            <RetryBanner inset message={failure} onRetry={retry} />
          ) : (
            chosen && <FilterChips chips={[{ id: status, label: chosen.name, onRemove: () => setStatus(All) }]} />
          )
        }
        instead={agenda.data ? undefined : <LoadingOrError message={failure} onRetry={retry} />}
      />
      <ChoiceSheet
        visible={isMenuOpen}
        onClose={() => setMenuOpen(false)}
        title="Status"
        options={statuses}
        value={status}
        onPick={setStatus}
      />
    </Screen>
  );
}

const loadAgenda = (body: ReturnType<typeof calendarRequest>) =>
  post('bring_vantric_useractivities_by_searchdata', body, envelope({ Data: s.dictionary(s.list(calendarTask)) }));

function TaskCard({ task }: { task: CalendarTask }) {
  return (
    <Card
      inList
      onPress={() => openTask(task, 'calendar')}
      style={[styles.card, { borderLeftColor: task.color || colors.line }]}
    >
      <LineWithBadge badge={statusPill(task.category, task.amount)}>
        <Text variant="title" numberOfLines={2}>
          {task.title}
        </Text>
      </LineWithBadge>
      <Fact label="Activated on :" value={task.ActivatedOn} />
      <Fact label="Expires on :" value={task.expiresOn} />
      <Fact label="Assigned to :" value={task.type} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 2, paddingVertical: space(3), borderLeftWidth: 6 },
});
