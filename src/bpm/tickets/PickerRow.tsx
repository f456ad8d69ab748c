import { useNavigation } from '@react-navigation/native';
import { PickRow, type PickRowProps } from '@/core/forms/FormRows';
import type { Screens } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import { tell } from '@/platform/feedback';
import type { PickedRows } from './pickers';

interface PickerRowProps<Source extends keyof PickedRows> extends Omit<PickRowProps, 'onPress'> {
  source: Source;
  params: Omit<Screens['BPMAddTicketCommonList'], 'pageTitle' | 'callbackmethod'>;
  /** Why the picker can't open yet. */
  refusal?: string;
  onPick: (row: PickedRows[Source]) => void;
}

/** A form row that is filled from the ticket picker. */
export function PickerRow<Source extends keyof PickedRows>({
  source,
  params,
  refusal,
  onPick,
  ...row
}: PickerRowProps<Source>) {
  const navigation = useNavigation();
  const open = async () => {
    const chosen = await pick(navigation, 'BPMAddTicketCommonList', {
      pageTitle: source,
      ...params,
    });
    if (chosen) onPick(chosen);
  };
  return <PickRow {...row} icon="chevron-forward" onPress={() => (refusal ? tell(refusal) : open())} />;
}
