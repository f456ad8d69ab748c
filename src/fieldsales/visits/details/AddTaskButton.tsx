import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { ChoiceSheet } from '@/core/forms/ChoiceSheet';
import { go } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';
import type { AttendanceFieldVisit } from '../record';
import { createTask, loadProcesses } from './requests';

/** Adds an order, a next visit or a task. Disabled until the visit has loaded: the next one takes over its client. */
export function AddTaskButton({ guid, visit }: { guid: string; visit?: AttendanceFieldVisit }) {
  const navigation = useNavigation();
  const processes = useRequest(loadProcesses);
  const [isOpen, setOpen] = useState(false);
  const { busy, submit } = useSubmit();

  async function startTask(processId: number, PageTitle: string) {
    const task = await createTask(guid, processId);
    if (task.outcome === 'done' && navigation.isFocused()) {
      go('BPMQuestionnaire', { reference: { taskId: task.data.row_id, PageTitle } });
    }
  }

  const choices = [
    { name: 'Orders', icon: 'cart-outline', start: () => go('EcomHome', { showBackBtn: true }) },
    { name: 'Next Visit', icon: 'calendar-outline', start: () => visit && planNextVisit(visit) },
    ...(processes.data ?? []).map(({ row_id, name }) => ({
      name,
      icon: 'clipboard-outline',
      start: () => submit(() => startTask(row_id, name)),
    })),
  ];

  function open() {
    if (processes.message) processes.reload();
    setOpen(true);
  }

  return (
    <>
      <Button title="Add Task" busy={busy} disabled={!visit} onPress={open} />
      <ChoiceSheet
        title="Add Task"
        visible={isOpen}
        onClose={() => setOpen(false)}
        options={choices.map((choice, id) => ({ ...choice, id }))}
        onPick={(id) => choices[id]?.start()}
      />
    </>
  );
}

const planNextVisit = (visit: AttendanceFieldVisit) =>
  go('FieldSalesVisitAndAttendanceAdd', {
    flag: 'visit',
    parentFieldVisitId: visit.row_id,
    partnerType: visit.partner_type,
    partnerNote: visit.partner_note,
    partnerId: visit.partner_row_id,
    partnerName: visit.partner_name,
    facilityType: visit.facility_type,
    facilityNote: visit.facility_note,
    facilityId: visit.partner_facility_row_id,
    facilityName: visit.partner_facility_name,
  });
