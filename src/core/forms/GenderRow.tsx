import { RadioRow, type RadioRowProps } from './RadioRow';

/** The backend's ids, where 0 means not given. */
export const genders = [
  { id: 1, name: 'Male' },
  { id: 2, name: 'Female' },
];

export function GenderRow(row: Pick<RadioRowProps<number>, 'value' | 'onChange' | 'error'>) {
  return <RadioRow label="Gender" options={genders} {...row} />;
}
