import { useNavigation } from '@react-navigation/native';
import type { FieldProps } from '@/core/forms/FormField';
import { PickRow } from '@/core/forms/FormRows';
import { pick } from '@/core/navigation/pick';
import type { Choice } from '@/core/values/choice';

interface ChoiceRowProps extends FieldProps {
  label: string;
  picker: 'BPMAdminShiftsCommonList' | 'BPMAlertCommonList' | 'BPMAdminNotifyCommonList';
  /** The picker's source, where the label doesn't name it. */
  flag?: string;
  value: Choice | undefined;
  onChange: (choice: Choice) => void;
}

/** A form row whose value comes from one of the module's pickers. */
export function ChoiceRow({ label, picker, flag = label, value, onChange, ...field }: ChoiceRowProps) {
  const navigation = useNavigation();
  const choose = async () => {
    const choice = await pick(navigation, picker, { pageTitle: flag, flag, current: value?.id });
    if (choice) onChange(choice);
  };
  return <PickRow {...field} label={label} icon="chevron-forward" value={value?.name} onPress={choose} />;
}
