import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { InputRow } from '@/core/forms/FormRows';
import { GenderRow } from '@/core/forms/GenderRow';
import { space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import type { Customer } from './customer';

interface CustomerFieldsProps {
  customer: Partial<Customer>;
  onChange: (customer: Partial<Customer>) => void;
  /** These two let a form that is opened repeatedly remember the choice. */
  startsExpanded?: boolean;
  onExpand?: (isExpanded: boolean) => void;
}

/** Name and mobile number, and behind "More.." gender, age and e-mail. */
export function CustomerFields({ customer, onChange, startsExpanded = false, onExpand }: CustomerFieldsProps) {
  const [isExpanded, setExpanded] = useState(startsExpanded);
  const toggle = () => {
    setExpanded(!isExpanded);
    onExpand?.(!isExpanded);
  };
  const text = (field: Exclude<keyof Customer, 'gender'>) => ({
    placeholder: 'Please Enter',
    value: customer[field] ?? '',
    onChange: (value: string) => onChange({ ...customer, [field]: value }),
  });

  return (
    <>
      <InputRow label="Customer Name" autoCapitalize="words" {...text('name')} />
      <InputRow label="Mobile No" inputMode="numeric" {...text('mobile')} />
      {isExpanded ? (
        <>
          <GenderRow value={customer.gender} onChange={(gender) => onChange({ ...customer, gender })} />
          <InputRow label="Age" inputMode="numeric" {...text('age')} />
          <InputRow label="Email" inputMode="email" autoCapitalize="none" {...text('email')} />
        </>
      ) : null}
      <View style={styles.toggle}>
        <Button kind="text" title={isExpanded ? 'Less..' : 'More..'} onPress={toggle} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  toggle: { alignSelf: 'flex-end', marginVertical: -space(2), marginRight: -space(3) },
});
