import { useState } from 'react';
import { useCreation } from '@/core/backend/useCreation';
import { useSubmit } from '@/core/backend/useSubmit';
import { request_camera_runtime_permission } from '@/core/device/permissions';
import { attachPhoto, type PickOptions } from '@/core/files/attachments';
import { PhotoStrip } from '@/core/files/PhotoStrip';
import { usePhotos } from '@/core/files/usePhotos';
import { InputRow, type InputRowProps, PickRow } from '@/core/forms/FormRows';
import { SelectPicker } from '@/core/forms/SelectPicker';
import { useFormValues } from '@/core/forms/useFormValues';
import { useMandatoryFields } from '@/core/forms/useMandatoryFields';
import { useUnsavedEntries } from '@/core/forms/useUnsavedEntries';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { clientTypes, emptyTexts, isDealer, missingFields, type NewClient, saveClient } from './newClient';

/** The backend takes neither the address nor the pictures. */
const notSaved = "Can't be saved with a client yet.";

const textFields: [field: keyof typeof emptyTexts, row: Omit<InputRowProps, 'value' | 'onChange'>][] = [
  ['brandName', { label: 'Brand Name', placeholder: 'Enter Title' }],
  ['name', { label: 'Name', placeholder: 'Enter Title' }],
  ['code', { label: 'Code', placeholder: 'Enter Name', required: true, autoCorrect: false }],
  ['phone', { label: 'Phone', placeholder: 'Enter Phone No.', required: true, inputMode: 'tel' }],
  ['email', { label: 'Email', placeholder: 'Enter mail', inputMode: 'email', autoCapitalize: 'none' }],
  ['gstNumber', { label: 'GSTIN', placeholder: 'Enter GSTIN', autoCapitalize: 'characters', autoCorrect: false }],
  ['postalCode', { label: 'POSTAL PIN', placeholder: 'Enter Postal Pin', required: true }],
  ['address', { label: 'Address', placeholder: 'Enter Address..', multiline: true, hint: notSaved }],
  ['description', { label: 'Description', multiline: true }],
];

const getPhoto = async (options: PickOptions) =>
  (await request_camera_runtime_permission()) ? attachPhoto(options) : undefined;

type Props = Pick<ScreenProps<'FieldSalesClientAdd'>, 'navigation'>;

/** Adds a distributor or a dealer, then starts over for the next one. */
export function FieldSalesClientAdd({ navigation }: Props) {
  const [savedCount, setSavedCount] = useState(0);
  return <ClientForm key={savedCount} navigation={navigation} onSaved={() => setSavedCount(savedCount + 1)} />;
}

function ClientForm({ navigation, onSaved }: Props & { onSaved: () => void }) {
  const { values: client, change } = useFormValues<NewClient>(emptyTexts);
  const { errorOf, validate } = useMandatoryFields<keyof NewClient>(missingFields(client));
  const { photos, onAdd } = usePhotos();
  const { busy, submit } = useSubmit();
  useUnsavedEntries(client, busy);
  const create = useCreation();

  async function pickDistributor() {
    const current = client.distributor?.id;
    const distributor = await pick(navigation, 'FieldSalesCommonList', { flag: 'Distributor', current });
    if (distributor) change({ distributor });
  }

  function save() {
    if (validate()) submit(async () => (await saveClient(client, create)) && onSaved());
  }

  return (
    <Screen title="Add Client" scroll footer={<Button title="Save" busy={busy} onPress={save} />}>
      <Card>
        <SelectPicker
          label="Client Type"
          required
          data={clientTypes}
          selectedId={client.typeId}
          itemSelectCallBackF={(typeId) => change({ typeId })}
        />
        {isDealer(client) ? (
          <PickRow
            label="Distributor"
            required
            placeholder="Please Select"
            value={client.distributor?.name}
            error={errorOf('distributor')}
            onPress={pickDistributor}
          />
        ) : null}
        {textFields.map(([field, row]) => (
          <InputRow
            key={field}
            {...row}
            value={client[field]}
            error={errorOf(field)}
            onChange={(text) => change({ [field]: text })}
          />
        ))}
        <PhotoStrip label="Attachments" hint={notSaved} photos={photos} onAdd={onAdd} getPhoto={getPhoto} />
      </Card>
    </Screen>
  );
}
