import type { FieldProps } from './FormField';
import { RadioRow } from './RadioRow';

interface RadioButton {
  /** The text, or the picture's URL. */
  label?: string;
  /** Defaults to the label, also when it is 0 or empty. */
  value?: string | number;
  selected?: boolean;
  disabled?: boolean;
}

interface RadioGroupProps extends FieldProps {
  /** Never modified. The first entry marked `selected` is the choice. */
  radioButtons: readonly Readonly<RadioButton>[];
  labelType?: 'text' | 'image';
  flexDirection?: 'row' | 'column';
  /** Receives a new list with the choice moved, to pass back as `radioButtons`. */
  onPress?: (radioButtons: Required<RadioButton>[]) => void;
}

/** `RadioRow` for option tables that carry their own `selected` flags. */
export function RadioGroup({
  radioButtons,
  labelType = 'text',
  flexDirection = 'column',
  onPress,
  ...field
}: RadioGroupProps) {
  const entries = radioButtons.map((entry) => {
    const label = entry.label || 'You forgot to give label';
    return { ...entry, label, value: entry.value || label, disabled: Boolean(entry.disabled) };
  });
  const options = entries.map(({ label, disabled }, id) =>
    labelType === 'image' ? { id, name: `Picture ${id + 1}`, picture: label, disabled } : { id, name: label, disabled },
  );
  return (
    <RadioRow
      {...field}
      options={options}
      direction={flexDirection}
      value={entries.findIndex((entry) => entry.selected)}
      onChange={(chosen) => onPress?.(entries.map((entry, index) => ({ ...entry, selected: index === chosen })))}
    />
  );
}
