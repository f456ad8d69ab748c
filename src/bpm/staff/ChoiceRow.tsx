import { useNavigation } from '@react-navigation/native';
import type { FieldProps } from '@/core/forms/FormField';
import { PickRow } from '@/core/forms/FormRows';
import type { PickersOf } from '@/core/lists/PickerListScreen';
import { pick } from '@/core/navigation/pick';
import type { Choice } from '@/core/values/choice';
import type { StaffPicker } from './pickers';

type StaffPickers = PickersOf<typeof StaffPicker>;

/** A picker and its source. */
type Source = { [Name in keyof StaffPickers]: { picker: Name; flag: keyof StaffPickers[Name]['rows'] } };

type ChoiceRowProps = FieldProps &
  Source[keyof StaffPickers] & {
    /** Defaults to the source's name. */
    label?: string;
    value: Choice | undefined;
    onChange: (choice: Choice) => void;
  };

/** A form row whose value comes from one of the module's pickers. */
export function ChoiceRow({ picker, flag, label = flag, value, onChange, ...field }: ChoiceRowProps) {
  const navigation = useNavigation();
  const choose = async () => {
    const choice = await pick(navigation, picker, { pageTitle: flag, flag, current: value?.id });
    if (choice) onChange(choice);
  };
  return <PickRow {...field} label={label} icon="chevron-forward" value={value?.name} onPress={choose} />;
}
