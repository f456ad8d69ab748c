import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { post } from '@/core/backend/legacy/requests';
import { useRequest } from '@/core/backend/legacy/useRequest';
import { Agenda } from '@/core/calendar/Agenda';
import type { AgendaItems } from '@/core/calendar/agendaDays';
import { EnumTypes, QOVStringConsts } from '@/core/constants/enums';
import { type ChoiceRow, loadStatusChoices } from '@/core/filters/choiceSources';
import { FilterChips } from '@/core/filters/FilterChips';
import { ChoiceSheet } from '@/core/forms/ChoiceSheet';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { useFocus } from '@/core/navigation/useFocus';
import { colors, FontSize, radius, shadow, space } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { openTask } from '../openTask';
import { type CalendarParams, type CalendarTask, calendarRequest, calendarTitle } from './calendar';

type Answer = { Data?: AgendaItems<CalendarTask> };

const { All, Expired } = EnumTypes.TASK_STATUS;

/** Tasks by the day they are due. */
export function TaskCalendar({ route }: ScreenProps<'BPMTasksCalendar'>) {
  const params: CalendarParams = route.params?.params ?? { flag: 'UserTasks', statusId: Expired };
  const [status, setStatus] = useState(params.statusId ?? All);
  const [statuses, setStatuses] = useState<ChoiceRow[]>([]);
  const [isMenuOpen, setMenuOpen] = useState(false);
  const { answer, message, load } = useRequest((statusId: number) =>
    post<Answer>('bring_vantric_useractivities_by_searchdata', calendarRequest(params, statusId)),
  );

  useFocus(() => {
    loadStatusChoices({ voucherType: QOVStringConsts.task }).then((page) => 'rows' in page && setStatuses(page.rows));
    load(status);
  });

  const choose = (statusId: number) => {
    setStatus(statusId);
    load(statusId);
  };
  const chosen = statuses.find(({ id }) => id === status && status !== All);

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
        items={answer?.Data ?? {}}
        keyOf={(task) => task.id}
        renderItem={(task) => <TaskCard task={task} />}
        header={
          chosen ? <FilterChips chips={[{ id: status, label: chosen.name, onRemove: () => choose(All) }]} /> : null
        }
        instead={
          answer ? undefined : (
            <LoadingOrError message={message && 'Something went wrong !!!'} onRetry={() => load(status)} />
          )
        }
      />
      <ChoiceSheet
        visible={isMenuOpen}
        onClose={() => setMenuOpen(false)}
        title="Status"
        options={statuses}
        value={status}
        onPick={choose}
      />
    </Screen>
  );
}

function TaskCard({ task }: { task: CalendarTask }) {
  return (
    <Pressable
      role="button"
      onPress={() => openTask(task, 'calendar')}
      android_ripple={{ color: colors.line }}
      style={({ pressed }) => [styles.card, { borderLeftColor: task.color }, pressed && styles.pressed]}
    >
      <Text style={styles.title} numberOfLines={2}>
        {task.title}
      </Text>
      <Text style={styles.line}>
        {`Activated on : ${task.ActivatedOn} | ${unbroken(`Expires on : ${task.expiresOn}`)}`}
      </Text>
      <Text style={styles.line}>{`Assigned to : ${task.type}`}</Text>
      <Text style={styles.line}>{`Status : ${task.category}`}</Text>
    </Pressable>
  );
}

const unbroken = (text: string) => text.replaceAll(' ', '\u00a0');

const styles = StyleSheet.create({
  card: {
    gap: 2,
    marginHorizontal: space(4),
    marginVertical: space(1),
    paddingHorizontal: space(4),
    paddingVertical: space(3),
    borderLeftWidth: 6,
    borderRadius: radius.card,
    backgroundColor: colors.card,
    ...shadow,
  },
  pressed: { opacity: 0.7 },
  title: { color: colors.text, fontSize: FontSize.l, fontWeight: '500' },
  line: { color: colors.textSoft, fontSize: FontSize.m },
});
