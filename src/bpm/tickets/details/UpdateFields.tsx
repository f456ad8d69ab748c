import { useNavigation } from '@react-navigation/native';
import type { Status } from '@/core/backend/statuses';
import { FormField } from '@/core/forms/FormField';
import { DateRow, InputRow, PickRow } from '@/core/forms/FormRows';
import { pick } from '@/core/navigation/pick';
import type { Choice } from '@/core/navigation/routeTypes';
import { GetCorrespondingName } from '@/core/values/lookups';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';
import { assignTypes, groupAssignTypes } from '../assignTypes';
import type { TicketScreens } from '../screens';
import { statusName } from '../statuses';
import type { Controls } from './controls';
import { type Draft, targetDateOf } from './draft';
import type { Ticket } from './ticketRecord';

export type FormProps = { ticket: Ticket; draft: Draft; controls: Controls; edit: (changes: Partial<Draft>) => void };

type StatusFieldsProps = FormProps & { busy: boolean; onClose: () => void };

/** The target status and the comment. */
export function StatusFields({ ticket, draft, controls, edit, busy, onClose }: StatusFieldsProps) {
  const choose = useChoose(edit);
  const chooseStatus = () =>
    choose<Status>(
      {
        pageTitle: 'Ticket Status',
        currentStatusId: ticket.updatedetails.status_id,
        voucherId: ticket.row_id,
        current: draft.status,
      },
      ({ status_id }) => ({ status: status_id }),
    );

  return (
    <Card>
      {controls.status && <PickRow label="Change status to" value={statusName(draft.status)} onPress={chooseStatus} />}
      {controls.close && <Button kind="outline" title="Change status to Closed" busy={busy} onPress={onClose} />}
      <InputRow
        label="Comments"
        placeholder="Comments..."
        multiline
        editable={!busy}
        value={draft.comment}
        onChange={(comment) => edit({ comment })}
      />
    </Card>
  );
}

/** Who takes the ticket on, and by when. */
export function PlanningFields(form: FormProps) {
  const { ticket, draft, controls, edit } = form;
  if (!controls.assignment && !controls.targetDate) return null;
  return (
    <Card>
      {controls.assignment && <AssignmentFields {...form} />}
      {controls.targetDate && (
        <DateRow
          label="Target Date & Time"
          mode="datetime"
          placeholder="YYYY/MM/DD hh:mm:ss A"
          value={targetDateOf(ticket, draft)}
          onChange={(pickedDate) => edit({ pickedDate })}
        />
      )}
    </Card>
  );
}

function AssignmentFields({ ticket, draft, controls, edit }: FormProps) {
  const choose = useChoose(edit);
  const chooseType = () =>
    choose({ pageTitle: 'Ticket Assign Type', current: draft.assignType }, ({ id }) => ({
      assignType: id,
      assignee: { id: 0, name: '' },
    }));
  const chooseGroupType = () =>
    choose({ pageTitle: 'Ticket User Group Assign Type', current: draft.groupAssignType }, ({ id }) => ({
      groupAssignType: id,
    }));
  const chooseAssignee = () =>
    choose<{ row_id: number; name: string }>(
      {
        pageTitle: 'Ticket Assign To',
        flag: 'Ticket Assign To',
        ticket_guid: ticket.guid,
        ticketAssignTypeId: draft.assignType,
        current: draft.assignee.id,
      },
      ({ row_id, name }) => ({ assignee: { id: row_id, name } }),
    );

  return (
    <>
      <PickRow label="Assign Type" value={GetCorrespondingName(assignTypes, draft.assignType)} onPress={chooseType} />
      {controls.groupAssignType && (
        <PickRow
          label="User group assign type"
          value={GetCorrespondingName(groupAssignTypes, draft.groupAssignType)}
          onPress={chooseGroupType}
        />
      )}
      <PickRow label="Assigned To" value={nameOf(draft.assignee)} onPress={chooseAssignee} />
    </>
  );
}

export function PriorityFields({ ticket: { updatedetails: details }, draft, edit }: FormProps) {
  const choose = useChoose(edit);
  const choosePriority = () =>
    choose({ pageTitle: 'Ticket Priority', current: draft.priority.id }, (priority) => ({ priority }));
  return (
    <Card title="Updates">
      <FormField label="Type">
        <Text variant="large">{nameOf({ id: details.type_id, name: details.ticket_type_name })}</Text>
      </FormField>
      <PickRow label="Priority" value={nameOf(draft.priority)} onPress={choosePriority} />
    </Card>
  );
}

const nameOf = ({ id, name }: Choice) => (id === 0 ? '' : name);

type PickerParams = Omit<TicketScreens['BPMAddTicketCommonList'], 'callbackmethod'>;

/** Opens the ticket picker and puts the chosen row into the draft. */
function useChoose(edit: FormProps['edit']) {
  const navigation = useNavigation();
  return async <Row extends object = Choice>(params: PickerParams, toEdits: (row: Row) => Partial<Draft>) => {
    const row = await pick<Row>(navigation, 'BPMAddTicketCommonList', params);
    if (row) edit(toEdits(row));
  };
}
