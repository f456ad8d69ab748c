import { useState } from 'react';

/** A form's values, as one record. */
export function useFormValues<Values>(initial: Values | (() => Values)) {
  const [values, setValues] = useState(initial);
  const change = (changes: Partial<Values>) => setValues((before) => ({ ...before, ...changes }));
  return {
    values,
    setValues,
    change,
    /** The `value` and `onChange` of one field's row. */
    field: <Name extends keyof Values>(name: Name) => ({
      value: values[name],
      onChange: (value: Values[Name]) => setValues((before) => ({ ...before, [name]: value })),
    }),
  };
}
