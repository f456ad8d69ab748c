import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CHARGE_TYPES } from '@/core/constants/voucherOptions';
import { FormField } from '@/core/forms/FormField';
import { DateRow, InputRow, SwitchRow } from '@/core/forms/FormRows';
import { space } from '@/core/theme';
import { formatDateTimeF, readDate } from '@/core/values/dates';
import { GetCorrespondingName } from '@/core/values/lookups';
import { Badge } from '@/core/widgets/Badge';
import { Text } from '@/core/widgets/Text';
import { selectOnFocus } from '@/platform/ui/selectOnFocus';
import { statusKey, statusTone } from '../../documents/status';
import { isUnsaved, type TextField } from '../fieldTypes';
import { ChoiceRow, RadioFieldRow } from './ChoiceRow';
import { PhotosRow } from './PhotosRow';
import { PincodeRow } from './PincodeRow';
import type { RowProps, ValueProps } from './rowProps';
import { SourceRows } from './SourceRows';

const dateFormat = 'YYYY-MM-DD';

export function FieldRow(props: RowProps) {
  const row = <Row {...props} />;
  return isUnsaved(props.field) ? <FormField hint="Not saved with the document">{row}</FormField> : row;
}

function Row(props: RowProps) {
  const { field, form, change } = props;
  const { label } = field;

  switch (field.kind) {
    case 'text':
      return <TypedRow field={field} form={form} change={change} />;
    case 'amount': {
      const withType = `${label} (${GetCorrespondingName(CHARGE_TYPES, form[field.typeKey])})`;
      const figure = { kind: 'text', label: withType, key: field.key, figure: 'decimal' } as const;
      return <TypedRow field={figure} form={form} change={change} />;
    }
    case 'date':
      return (
        <DateField
          label={label}
          text={String(form[field.key] ?? '')}
          onChange={(text) => change({ [field.key]: text })}
        />
      );
    case 'switch':
      return (
        <SwitchRow label={label} value={Boolean(form[field.key])} onChange={(on) => change({ [field.key]: on })} />
      );
    case 'radio':
      return <RadioFieldRow field={field} form={form} change={change} />;
    case 'choice':
      return <ChoiceRow {...props} field={field} />;
    case 'source':
      return <SourceRows {...props} />;
    case 'pincode':
      return <PincodeRow {...props} />;
    case 'photos':
      return <PhotosRow {...props} />;
    case 'status': {
      const name = statusKey(form.voucher_status);
      return (
        <ReadOnlyRow label={label}>
          {name ? <Badge text={name} tone={statusTone(form.voucher_status ?? 0)} /> : null}
        </ReadOnlyRow>
      );
    }
    case 'number':
      return (
        <ReadOnlyRow label={label}>
          <Text variant="title">{form.voucher_number}</Text>
        </ReadOnlyRow>
      );
    case 'heading':
      return (
        <Text role="heading" variant="title">
          {label}
        </Text>
      );
  }
}

function TypedRow({ field, form, change }: ValueProps<TextField>) {
  const value = String(form[field.key] ?? '');
  return (
    <InputRow
      label={field.label}
      placeholder={field.placeholder ?? 'Please enter'}
      multiline={field.multiline}
      lines={3}
      figure={field.figure}
      // Only the initial 0: Android can select again after the first key, and the second would replace it.
      {...(value === '0' && selectOnFocus)}
      value={value}
      onChange={(text) => change({ [field.key]: text })}
    />
  );
}

function DateField({ label, text, onChange }: { label: string; text: string; onChange: (text: string) => void }) {
  const date = text ? readDate(text) : undefined;
  return (
    <DateRow
      label={label}
      placeholder="Submit Date"
      format={dateFormat}
      value={date?.isValid() ? date.toDate() : null}
      onChange={(picked) => onChange(formatDateTimeF('date', picked, dateFormat))}
    />
  );
}

function ReadOnlyRow({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.readOnly}>
      <Text tone="soft">{label}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  readOnly: {
    minHeight: space(6),
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space(2),
  },
});
