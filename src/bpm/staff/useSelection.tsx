import { useState } from 'react';
import { HeaderButton } from '@/core/frame/HeaderButton';
import { toggled } from '@/core/values/toggled';

/** A list's select mode and the selected ids, which outlive the mode, reloads and searches. */
export function useSelection<Id>() {
  const [isOn, setOn] = useState(false);
  const [ids, setIds] = useState<readonly Id[]>([]);
  return {
    isOn,
    ids,
    toggle: (id: Id) => setIds((before) => toggled(before, id)),
    modeSwitch: (
      <HeaderButton title="Select" icon="checkmark-circle-outline" checked={isOn} onPress={() => setOn(!isOn)} />
    ),
  };
}
