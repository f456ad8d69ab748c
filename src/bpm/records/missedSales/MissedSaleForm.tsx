import { useState } from 'react';
import { DynamicFields, type DynamicForm, loadDefaultForm, missedSaleValues } from '@/bpm/dynamicForm/public';
import { useCreation } from '@/core/backend/useCreation';
import { useRequest } from '@/core/backend/useRequest';
import { useSubmit } from '@/core/backend/useSubmit';
import { InputRow, PickRow } from '@/core/forms/FormRows';
import { useUnsavedEntries } from '@/core/forms/useUnsavedEntries';
import { HeaderButton } from '@/core/frame/HeaderButton';
import { Screen } from '@/core/frame/Screen';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { useLeave } from '@/core/navigation/useLeave';
import { currentUser } from '@/core/session/session';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import type { DropdownRow } from '../dropdownRow';
import { CustomerFields } from './CustomerFields';
import { type Customer, emptyCustomer } from './customer';
import { missedSaleBody } from './newMissedSale';

/** Records a missed sale on the tenant's default form. No field is mandatory. */
export function MissedSaleForm({ navigation }: ScreenProps<'BPMAdminLOSForm'>) {
  const defaultForm = useRequest(loadDefaultForm);
  const [editedForm, setEditedForm] = useState<DynamicForm>();
  const [customer, setCustomer] = useState<Partial<Customer>>(emptyCustomer);
  const [reason, setReason] = useState<DropdownRow>();
  const [price, setPrice] = useState('');
  const [comments, setComments] = useState('');
  const { busy, submit } = useSubmit();
  const markSaved = useUnsavedEntries([editedForm, customer, reason, price, comments], busy);
  const create = useCreation();
  const leave = useLeave(navigation);
  const form = editedForm ?? defaultForm.data;
  const reasonGuid = reason?.parent_option_id;

  const header = { title: 'LOS Form', right: <HeaderButton title="List" onPress={() => go('BPMAdminLOSList')} /> };
  if (!form) {
    return (
      <Screen {...header}>
        {form === null ? (
          <Message icon="document-text-outline" text="Please config default LOS form!" />
        ) : (
          <LoadingOrError message={defaultForm.message} onRetry={defaultForm.reload} />
        )}
      </Screen>
    );
  }

  const chooseReason = async () => {
    const row = await pick(navigation, 'BPMAdminLOSCommonList', {
      pageTitle: 'LOSReason',
      flag: 'LOSReason',
      current: reasonGuid,
    });
    if (row) setReason(row);
  };

  const send = async () => {
    const attributes = missedSaleValues(form.fields);
    const sale = { customer, feedbackRate: 0, comments, reasonGuid, formId: form.id, attributes, price };
    const { outcome } = await create('store_los_insert', missedSaleBody(sale, currentUser()), {
      done: 'Submitted Successfully!',
      failed: 'Submission Failed!',
    });
    if (outcome !== 'done') return;
    markSaved();
    leave();
  };

  return (
    <Screen {...header} scroll footer={<Button title="Submit" busy={busy} onPress={() => submit(send)} />}>
      <Card>
        <CustomerFields customer={customer} onChange={setCustomer} />
      </Card>
      <Card>
        <PickRow label="LOS Reason" icon="chevron-forward" value={reason?.name} onPress={chooseReason} />
        <InputRow label="Price" placeholder="Please Enter" figure="decimal" value={price} onChange={setPrice} />
        <DynamicFields form={form} use="missedSale" onChange={setEditedForm} />
        <InputRow
          label="Comments"
          placeholder="Please Enter"
          multiline
          lines={3}
          value={comments}
          onChange={setComments}
        />
      </Card>
    </Screen>
  );
}
