/*
 * Tries out the shared option picker with a short list of people and shows the chosen code in the
 * footer. The list names its own id and text fields, which the picker is told about.
 */
import { useState } from 'react';
import { SelectPicker } from '@/core/forms/SelectPicker';
import { Screen } from '@/core/frame/Screen';
import { Card } from '@/core/widgets/Card';
import { Segments } from '@/core/widgets/Segments';
import { Text } from '@/core/widgets/Text';

/**
 * Row "0" is the prompt. It is an ordinary entry of the list, so its id must match the fallback
 * used for selectedId.
 */
const people = [
  { guid_id: '0', code: 'Please Select' },
  { guid_id: '1', code: 'Asha Verma' },
  { guid_id: '2', code: 'Daniel Brooks' },
  { guid_id: '3', code: 'Farah Khan' },
  { guid_id: '4', code: 'Rohan Das' },
];

const modes = [
  { id: 'popup', name: 'Popup' },
  { id: 'native', name: 'Native' },
] as const;

/** The shared option picker, which looks the same in both modes. */
export function PickerWithReusableCode() {
  // Moves the mark between the two segments and is not passed to the picker.
  const [mode, setMode] = useState<(typeof modes)[number]['id']>('native');
  // Undefined until the first choice, which leaves the screen without a footer while the picker
  // stands at "0".
  const [chosen, setChosen] = useState<(typeof people)[number]>();
  return (
    <Screen title="Picker" scroll footer={chosen && <Text center>{chosen.code}</Text>}>
      <Card>
        <SelectPicker
          data={people}
          selectionIdField="guid_id"
          selectionNameField="code"
          selectedId={chosen?.guid_id ?? '0'}
          itemSelectCallBackF={(_id, _index, person) => setChosen(person)}
        />
        <Segments options={modes} value={mode} onChange={setMode} />
      </Card>
    </Screen>
  );
}
