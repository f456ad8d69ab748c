import { EnumTypes } from '@/core/constants/enums';

export const hoursKind = {
  same: { id: 1, name: 'Same hours every day' },
  different: { id: 2, name: 'Different hours every day' },
} as const;

export const breakKind = {
  none: { id: 1, name: 'No break hours' },
  same: { id: 2, name: 'Same break hours every day' },
  different: { id: 3, name: 'Different break hours every day' },
} as const;

/** The backend's labels, with their ampersands unescaped and a space after the first offset. */
export const timeZones = Object.entries(EnumTypes.TIME_ZONES).map(([label, id]) => ({
  id,
  name: id === 1 ? label.replace(')', ') ') : label.replace('&amp;', '&'),
}));

const numberedFromOne = (names: readonly string[]) => names.map((name, index) => ({ id: index + 1, name }));

export const weekdays = numberedFromOne(['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday']);

export const resultTypes = numberedFromOne(['Stores', 'Users', 'Bills', 'Partners', 'Customers', 'Products']);

/** In the order of the backend's ids, where Monthly comes before Weekly. */
export const frequencies = numberedFromOne([
  'Daily',
  'Monthly',
  'Weekly',
  'Quarterly',
  'Half yearly',
  'Annually',
  'Cyclic',
]);

export const messageTypes = numberedFromOne(['SMS', 'Email']);
