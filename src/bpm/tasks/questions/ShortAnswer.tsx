import { DateRow, InputRow } from '@/core/forms/FormRows';
import { formatDateTimeF } from '@/core/values/dates';
import type { InputProps } from './kinds';
import { clearing } from './state';

const typed: Record<string, 'default' | 'numeric'> = { text: 'default', number: 'numeric' };
const dateModes = ['date', 'time', 'datetime'] as const;

export function ShortAnswer({ question, state, change }: InputProps) {
  const { output_type, question: name } = question;
  const answer = (text: string, pickedAt?: string) => change(clearing('answer', { text, pickedAt }));

  if (output_type in typed) {
    return (
      <InputRow
        underlined
        aria-label={name}
        placeholder="Answer..."
        autoCapitalize="none"
        keyboardType={typed[output_type]}
        value={state.text}
        onChange={answer}
      />
    );
  }
  const mode = dateModes.find((one) => one === output_type);
  if (mode) {
    return (
      <DateRow
        mode={mode}
        placeholder="YYYY/MM/DD hh:mm A"
        value={state.pickedAt ? new Date(state.pickedAt) : null}
        // Sent with date and time, whatever the picker's mode.
        onChange={(date) => answer(formatDateTimeF('datetime', date), date.toISOString())}
      />
    );
  }
  return null;
}
