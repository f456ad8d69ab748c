import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme';
import { accessibleName, type FieldProps, FormField } from './FormField';
import { Option } from './Option';

export interface RadioRowProps<Id> extends FieldProps {
  options: readonly { id: Id; name: string; picture?: string; disabled?: boolean }[];
  /** The selected option's id; anything else selects none. */
  value: Id | null | undefined;
  /** Not called for the option that is already selected. */
  onChange: (id: Id) => void;
  /** "row": outlined options side by side, wrapping. "column": a plain list. */
  direction?: 'row' | 'column';
}

/** One choice of a few, all visible. */
export function RadioRow<Id extends string | number>({
  options,
  value,
  onChange,
  direction = 'row',
  ...field
}: RadioRowProps<Id>) {
  return (
    <FormField {...field}>
      <View role="radiogroup" aria-label={accessibleName(field) || undefined} style={direction === 'row' && styles.row}>
        {options.map((option) => (
          <Option
            key={option.id}
            name={option.name}
            picture={option.picture}
            checked={option.id === value}
            boxed={direction === 'row'}
            disabled={option.disabled}
            onPress={() => option.id !== value && onChange(option.id)}
          />
        ))}
      </View>
    </FormField>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: space(2) } });
