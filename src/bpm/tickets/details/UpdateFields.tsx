import { FormField, mandatoryMessage } from '@/core/forms/FormField';
import { DateRow, InputRow } from '@/core/forms/FormRows';
import type { Choice } from '@/core/values/choice';
import { GetCorrespondingName } from '@/core/values/lookups';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';
import { assignTypes, groupAssignTypes } from '../assignTypes';
import { PickerRow } from '../PickerRow';
import { statusName } from '../statuses';
import type { Controls } from './controls';
import { type Draft, isVisit, missingForVisit, targetDateOf } from './draft';
import type { Ticket } from './ticketRecord';

export type FormProps = { ticket: Ticket; draft: Draft; controls: Controls; edit: (changes: Partial<Draft>) => void };

type StatusFieldsProps = FormProps & { busy: boolean; onClose: () => void; onReload: () => void };

/** The target status and the comment. */
export function StatusFields({ ticket, draft, controls, edit, busy, onClose, onReload }: StatusFieldsProps) {
  return (
    <Card>
      {controls.status && (
        <PickerRow
          label="Change status to"
          value={statusName(draft.status)}
          source="Ticket Status"
          params={{ currentStatusId: ticket.updatedetails.status_id, voucherId: ticket.row_id, current: draft.status }}
          onPick={({ status_id }) => edit({ status: status_id })}
        />
      )}
      {controls.close && <Button kind="outline" title="Change status to Closed" busy={busy} onPress={onClose} />}
      {controls.retry && (
        <FormField label="Change status to" error="The next statuses could not be loaded">
          <Button kind="outline" icon="refresh" title="Try again" busy={busy} onPress={onReload} />
        </FormField>
      )}
      <InputRow
        label="Comments"
        placeholder="Comments..."
        multiline
        lines={2}
        value={draft.comment}
        onChange={(comment) => edit({ comment })}
      />
    </Card>
  );
}

export function PriorityFields({ ticket: { updatedetails: details }, draft, edit }: FormProps) {
  return (
    <Card title="Updates">
      <FormField label="Type">
        <Text variant="large">{nameOf({ id: details.type_id, name: details.ticket_type_name })}</Text>
      </FormField>
      <PickerRow
        label="Priority"
        value={nameOf(draft.priority)}
        source="Ticket Priority"
        params={{ current: draft.priority.id }}
        onPick={(priority) => edit({ priority })}
      />
    </Card>
  );
}

/** Who takes the ticket on, and by when. */
export function PlanningFields({ ticket, draft, controls, edit, showsMissing }: FormProps & { showsMissing: boolean }) {
  if (!controls.assignment && !controls.targetDate) return null;
  const missing = missingForVisit(ticket, draft);
  const marksOf = (field: keyof typeof missing) => ({
    required: isVisit(draft),
    error: showsMissing && missing[field] ? mandatoryMessage : undefined,
  });

  return (
    <Card>
      {controls.assignment && (
        <PickerRow
          label="Assign Type"
          value={GetCorrespondingName(assignTypes, draft.assignType)}
          source="Ticket Assign Type"
          params={{ current: draft.assignType }}
          onPick={({ id }) => edit({ assignType: id, assignee: { id: 0, name: '' } })}
        />
      )}
      {controls.groupAssignType && (
        <PickerRow
          label="User group assign type"
          value={GetCorrespondingName(groupAssignTypes, draft.groupAssignType)}
          source="Ticket User Group Assign Type"
          params={{ current: draft.groupAssignType }}
          onPick={({ id }) => edit({ groupAssignType: id })}
        />
      )}
      {controls.assignment && (
        <PickerRow
          label="Assigned To"
          {...marksOf('assignee')}
          value={nameOf(draft.assignee)}
          source="Ticket Assign To"
          params={{
            flag: 'Ticket Assign To',
            ticket_guid: ticket.guid,
            ticketAssignTypeId: draft.assignType,
            current: draft.assignee.id,
          }}
          // With its type, which a colleague may change meanwhile: the id is a user's or a group's.
          onPick={({ row_id, name }) => edit({ assignType: draft.assignType, assignee: { id: row_id, name } })}
        />
      )}
      {controls.targetDate && (
        <DateRow
          label="Target Date & Time"
          {...marksOf('targetDate')}
          mode="datetime"
          placeholder="YYYY/MM/DD hh:mm:ss A"
          value={targetDateOf(ticket, draft)}
          onChange={(pickedDate) => edit({ pickedDate })}
        />
      )}
    </Card>
  );
}

const nameOf = ({ id, name }: Choice) => (id === 0 ? '' : name);
