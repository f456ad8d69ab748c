import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useSubmit } from '@/core/backend/useSubmit';
import { mandatoryMessage } from '@/core/forms/FormField';
import { useLeave } from '@/core/navigation/useLeave';
import { tell } from '@/platform/feedback';

type FormSettings<Values> = {
  empty: Values;
  /** For each mandatory field, whether it is missing. */
  missing(values: Values): { [Field in keyof Values]?: boolean };
  save(values: Values): Promise<{ outcome: string }>;
};

/** A form that checks its mandatory fields, saves, and closes once that is done. */
export function useClosingForm<Values>({ empty, missing, save }: FormSettings<Values>) {
  const [values, setValues] = useState(empty);
  const [showsErrors, setShowsErrors] = useState(false);
  const { busy, submit } = useSubmit();
  const leave = useLeave(useNavigation());
  const isMissing = missing(values);

  const send = async () => {
    if (Object.values(isMissing).includes(true)) {
      setShowsErrors(true);
      tell('Please, fill mandatory fields!!');
    } else if ((await save(values)).outcome === 'done') {
      leave();
    }
  };

  return {
    values,
    change: (changed: Partial<Values>) => setValues((before) => ({ ...before, ...changed })),
    /** The props of a mandatory field's row. */
    mandatory: (field: keyof Values) => ({
      required: true,
      error: showsErrors && isMissing[field] ? mandatoryMessage : undefined,
    }),
    submitButton: { title: 'Submit', busy, onPress: () => submit(send) },
  };
}
