import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { DynamicFields, loadForm } from '@/bpm/dynamicForm/public';
import { success } from '@/core/backend/result';
import { useRequest } from '@/core/backend/useRequest';
import { EnumTypes } from '@/core/constants/enums';
import { PhotoStrip } from '@/core/files/PhotoStrip';
import { InputRow, PickRow, type PickRowProps, SwitchRow } from '@/core/forms/FormRows';
import { HeaderButton } from '@/core/frame/HeaderButton';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps, Screens } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import type { Choice } from '@/core/navigation/routeTypes';
import { currentUser } from '@/core/session/session';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { LoadingModal } from '@/core/widgets/LoadingModal';
import { tell } from '@/platform/feedback';
import { useMaterialOptions } from '../materials/useMaterialOptions';
import { type GroupRow, loadStores, type StoreRow, type TicketTypeRow } from '../pickers';
import { StationeryItems } from './StationeryItems';
import { blankTicket, isStationery, missingIn, type TicketDraft, ticketRaiseRequest, withGroup } from './ticketDraft';
import { type CreatedTicket, useRaise } from './useRaise';

const toasts = { done: 'Ticket Raised Successfully!', failed: 'Failed to raise ticket!' };

/** Raises a maintenance ticket or a stationery request; the chosen group decides which. */
export function AddTicket({ navigation, route }: ScreenProps<'BPMAddTicket'>) {
  const { ticketViewType = '' } = route.params ?? {};
  const [entered, setEntered] = useState(blankTicket);
  const stores = useRequest(loadFirstStores).data ?? [];
  const groupForm = useRequest(loadGroupForm, entered.group, { enabled: Boolean(entered.group) });
  const options = useMaterialOptions();

  const showsStores = stores.length > 1;
  const draft = { ...entered, store: showsStores ? entered.store : stores[0], form: entered.form ?? groupForm.data };
  const { store, group, subCategory, type, form, priority } = draft;
  const raise = useRaise(missingIn(draft, showsStores), toasts);
  const change = (values: Partial<TicketDraft>) => setEntered((before) => ({ ...before, ...values }));

  const confirm = (dataSource: CreatedTicket) =>
    navigation.dispatch({
      ...StackActions.replace('BPMThanq', {
        dataSource,
        ticketViewType: isStationery(draft) ? 'stationary' : 'ticket',
      }),
      // Replaces this screen, not the one that the user may have moved on to.
      source: route.key,
      target: navigation.getState().key,
    });

  const send = () => {
    if (!raise.validate()) return;
    if (isStationery(draft) && draft.items.length === 0) tell('Please, Add Items!!');
    else raise.send(ticketRaiseRequest(draft, currentUser().StoreGuid), confirm);
  };

  const openList = () =>
    navigation.push('BPMTicketList', { statusId: EnumTypes.TICKET_STATUS.Pending, ticketViewType });
  const ofGroup = { predefinedTicketId: group?.row_id };
  const noGroup = group ? undefined : 'Select Category(Predefined)!';

  return (
    <Screen
      title={ticketViewType === 'stationary' ? 'Stationary Ticket' : 'Maintenance Ticket'}
      right={<HeaderButton title="List" onPress={openList} />}
      footer={
        <>
          {isStationery(draft) ? (
            <StationeryItems items={draft.items} options={options} onChange={(items) => change({ items })} />
          ) : null}
          <Button title="Raise" busy={raise.busy} onPress={send} />
        </>
      }
      scroll
    >
      <Card>
        {showsStores ? (
          <PickerRow<StoreRow>
            label="Store"
            required
            error={raise.errorOf('store')}
            value={store?.name}
            picker={{ pageTitle: 'Hierarchy Facility', current: store?.id }}
            onPick={(row) => change({ store: row })}
          />
        ) : null}
        <PickerRow<GroupRow>
          label="Category(Predefined)"
          required
          error={raise.errorOf('group')}
          value={group?.value}
          picker={{ pageTitle: 'Issue related to', ticketViewType, current: group?.row_id }}
          onPick={(row) => setEntered((before) => withGroup(before, row))}
        />
        <PickerRow<Choice>
          label="Sub Category"
          value={subCategory?.name}
          refusal={noGroup}
          picker={{ pageTitle: 'Ticket Sub Category', ...ofGroup, current: subCategory?.id }}
          onPick={(row) => change({ subCategory: row })}
        />
        <PickerRow<TicketTypeRow>
          label="Type"
          value={type?.name}
          refusal={noGroup}
          picker={{ pageTitle: 'Ticket Type', ...ofGroup, subCategoryId: subCategory?.id, current: type?.row_id }}
          onPick={(row) => change({ type: row })}
        />
        {form ? <DynamicFields form={form} use="ticket" onChange={(filled) => change({ form: filled })} /> : null}
        {groupForm.message ? (
          <Button kind="text" icon="refresh" title="Reload this category's fields" onPress={groupForm.reload} />
        ) : null}
        <PickerRow<Choice>
          label="Priority"
          value={priority?.name}
          picker={{ pageTitle: 'Ticket Priority', current: priority?.id }}
          onPick={(row) => change({ priority: row })}
        />
        <SwitchRow
          label="Effects Customer"
          value={draft.affectsCustomer}
          onChange={(affectsCustomer) => change({ affectsCustomer })}
        />
      </Card>
      <Card>
        <InputRow
          label="Title"
          placeholder="Please Enter.."
          multiline
          required
          error={raise.errorOf('title')}
          value={draft.title}
          onChange={(title) => change({ title })}
        />
        <InputRow
          label="Description"
          placeholder="Please Enter.."
          multiline
          value={draft.description}
          onChange={(description) => change({ description })}
        />
        <PhotoStrip label="Images : " photos={raise.photos} onAdd={raise.addPhoto} onRemove={raise.removePhoto} />
      </Card>
      <LoadingModal modalVisible={raise.busy} goBackHandlerBack={() => {}} />
    </Screen>
  );
}

/** Enough to tell none, one and several apart. A failure counts as none. */
async function loadFirstStores() {
  const page = await loadStores({ search: '', page: 1, size: 20 });
  return success('rows' in page ? page.rows : []);
}

const loadGroupForm = (group?: GroupRow) => loadForm(group?.form_id ?? 0);

interface PickerRowProps<Row> extends Omit<PickRowProps, 'onPress'> {
  picker: Omit<Screens['BPMAddTicketCommonList'], 'callbackmethod'>;
  /** Why the picker can't open yet. */
  refusal?: string;
  onPick: (row: Row) => void;
}

function PickerRow<Row extends object>({ picker, refusal, onPick, ...row }: PickerRowProps<Row>) {
  const navigation = useNavigation();
  const open = async () => {
    const chosen = await pick<Row>(navigation, 'BPMAddTicketCommonList', picker);
    if (chosen) onPick(chosen);
  };
  return <PickRow {...row} icon="chevron-forward" onPress={() => (refusal ? tell(refusal) : open())} />;
}
