import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { perform } from '@/core/backend/write';
import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { useFilteredList } from '@/core/lists/useFilteredList';
import { useModal } from '@/core/modals/useModal';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { colors } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { IconButton } from '@/core/widgets/IconButton';
import { assignmentBody, assignmentIdentity, assignToasts, realTargets } from '../assign/assignment';
import { BPMAdminShiftsAssign } from '../assign/BPMAdminShiftsAssign';
import type { Span } from '../SpanRow';
import { staffFilter } from '../staffFilter';
import { DurationSheet } from './DurationSheet';
import { SelectableShift, useShiftSelection } from './SelectableShift';
import { assignmentLines, assignmentName, listsAssignments, type ShiftRow, shiftListBody, shiftRow } from './shiftRows';

const addShift = { title: 'Add a New Shift', onPress: () => go('BPMAdminShift') };

/** The user's own shifts, a team member's, or all that can be assigned. */
export function ShiftList({ route: { params = {} } }: ScreenProps<'BPMAdminShiftList'>) {
  const { flag = '', UserId = 0, userName, selectedIdsArray = [] } = params;
  const list = useFilteredList(staffFilter(), (request, filter) =>
    post('voucher_list_data', shiftListBody(request, filter, params), pageOf(shiftRow)),
  );
  const selection = useShiftSelection();
  const modal = useModal<'assign' | 'duration'>();

  const remove = async (shift: ShiftRow) => {
    const result = await perform(
      'remove_assigned_shift_to_user',
      { row_id: shift.parent_row_id },
      {
        sets: shift.parent_row_id,
        confirm: {
          title: 'Are you sure?',
          message: `Remove ${assignmentName(shift)}?`,
          yes: 'YES',
          danger: true,
          dismissable: false,
        },
        done: 'Shift removed successfully!',
        failed: 'Failed to remove shift!',
      },
    );
    if (result.outcome !== 'refused') return;
    // A colleague may have been faster.
    list.renew();
    list.refuse(result.message);
  };

  const assignSelected = (span: Required<Span>) => {
    const bodies = selection.ids.flatMap((shiftGuid) =>
      realTargets(selectedIdsArray).map((id) => assignmentBody({ shiftGuid, ...span }, flag, id)),
    );
    return Promise.all(
      bodies.map(async (body) => {
        const identity = assignmentIdentity(body);
        const result = await perform('insert_update_shift_assigned', body, { identity, ...assignToasts });
        if (result.outcome === 'refused') list.refuse(result.message);
      }),
    );
  };

  return (
    <>
      <ListScreen
        title="Shift"
        list={list}
        add={flag === 'MyShifts' ? addShift : { title: 'Assign Shift', onPress: () => modal.open('assign') }}
        right={listsAssignments(params) ? undefined : selection.modeSwitch}
        footer={selection.isOn ? <Button title="Assign" onPress={() => modal.open('duration')} /> : null}
        renderRow={(shift) =>
          selection.isOn ? (
            <SelectableShift shift={shift} selection={selection} />
          ) : (
            <RecordRow
              title={shift.name}
              lines={[shift.code, ...(listsAssignments(params) ? assignmentLines(shift) : [])]}
              action={flag === 'TeamShifts' ? <RemoveButton shift={shift} onPress={() => remove(shift)} /> : null}
              onPress={() => go('BPMAdminShiftDetails', { guid_id: shift.guid_id })}
            />
          )
        }
      />
      <DurationSheet visible={modal.subject === 'duration'} onClose={modal.close} onSubmit={assignSelected} />
      {modal.subject === 'assign' ? (
        <BPMAdminShiftsAssign
          panel={{ title: 'Add Shift', onClose: modal.close }}
          selectedIdsArray={[UserId]}
          flag="Team"
          nameOf={() => userName}
          closeF={modal.close}
        />
      ) : null}
    </>
  );
}

const RemoveButton = ({ shift, onPress }: { shift: ShiftRow; onPress: () => void }) => (
  <IconButton icon="trash-outline" label={`Remove ${shift.name}`} size={20} color={colors.danger} onPress={onPress} />
);
