import type { TextInputProps } from 'react-native';

/** Props for a field whose text the first key replaces. */
export const selectOnFocus: Pick<TextInputProps, 'selectTextOnFocus' | 'onFocus'> = { selectTextOnFocus: true };
