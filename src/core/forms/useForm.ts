import { useNavigation } from '@react-navigation/native';
import { useSubmit } from '@/core/backend/useSubmit';
import { useFormValues } from '@/core/forms/useFormValues';
import { useMandatoryFields } from '@/core/forms/useMandatoryFields';
import { useUnsavedEntries } from '@/core/forms/useUnsavedEntries';
import { useLeave } from '@/core/navigation/useLeave';

type FormSettings<Values> = {
  empty: Values;
  /** For each mandatory field, whether it is missing. */
  missing(values: Values): { [Field in keyof Values]?: boolean };
  save(values: Values): Promise<{ outcome: string }>;
};

/** A form that checks its mandatory fields, saves, and closes once that is done. */
export function useClosingForm<Values>({ empty, missing, save }: FormSettings<Values>) {
  const { values, change, field } = useFormValues(empty);
  const { errorOf, validate } = useMandatoryFields<keyof Values>(missing(values));
  const { busy, submit } = useSubmit();
  const markSaved = useUnsavedEntries(values, busy);
  const leave = useLeave(useNavigation());

  const send = async () => {
    if (!validate() || (await save(values)).outcome !== 'done') return;
    markSaved();
    leave();
  };

  return {
    values,
    change,
    field,
    /** The props of a mandatory field's row. */
    mandatory: (name: keyof Values) => ({ required: true, error: errorOf(name) }),
    submitButton: { title: 'Submit', busy, onPress: () => submit(send) },
  };
}
