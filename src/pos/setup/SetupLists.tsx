import { useState } from 'react';
import { CheckMark } from '@/core/forms/Option';
import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { usePagedList } from '@/core/lists/usePagedList';
import { go } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';
import { holdStore, holdTerminal, loadStores, loadTerminals } from './till';

const steps = {
  Store: { load: loadStores, hold: holdStore, next: 'POSTerminalList' },
  Terminal: { load: loadTerminals, hold: holdTerminal, next: 'POSTerminalLogin' },
} as const;

export const POSStoreList = () => <SetupList subject="Store" />;
export const POSTerminalList = () => <SetupList subject="Terminal" />;

/** A step of the terminal set-up. Unlike the homes' sheet, it stores nothing on the device. */
function SetupList({ subject }: { subject: keyof typeof steps }) {
  const { load, hold, next } = steps[subject];
  const places = usePagedList(load);
  const [chosen, setChosen] = useState<string>();
  return (
    <ListScreen
      title={{ fixed: `Select ${subject}` }}
      list={places}
      search={{ placeholder: `Search by ${subject}`, on: 'submit' }}
      renderRow={(place) => (
        <RecordRow
          title={place.name}
          lines={[place.code, place.email, place.phone]}
          selected={place.guid_id === chosen}
          right={<CheckMark checked={place.guid_id === chosen} />}
          onPress={() => {
            hold(place);
            setChosen(place.guid_id);
          }}
        />
      )}
      footer={<Button title="APPLY" disabled={chosen === undefined} onPress={() => go(next)} />}
    />
  );
}
