import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CHARGE_TYPES } from '@/core/constants/voucherOptions';
import { PhotoStrip } from '@/core/files/PhotoStrip';
import { DateRow, InputRow, SwitchRow } from '@/core/forms/FormRows';
import { space } from '@/core/theme';
import { formatDateTimeF, readDate } from '@/core/values/dates';
import { GetCorrespondingName } from '@/core/values/lookups';
import { Badge } from '@/core/widgets/Badge';
import { Text } from '@/core/widgets/Text';
import { statusKey, statusTone } from '../../documents/status';
import { takeDocumentPhoto } from '../photos';
import { ChoiceRow, RadioFieldRow } from './ChoiceRow';
import { PincodeRow } from './PincodeRow';
import type { RowProps } from './rowProps';
import { SourceRows } from './SourceRows';

const dateFormat = 'YYYY-MM-DD';
const pleaseEnter = 'Please enter';

export function FieldRow(props: RowProps) {
  const { field, form, change } = props;
  const { label } = field;

  switch (field.kind) {
    case 'text':
      return (
        <InputRow
          label={label}
          placeholder={field.placeholder ?? pleaseEnter}
          multiline={field.multiline}
          inputMode={field.inputMode}
          // Typing replaces a figure, which usually starts as 0.
          selectTextOnFocus={field.inputMode !== undefined}
          value={String(form[field.key] ?? '')}
          onChange={(text) => change({ [field.key]: text })}
        />
      );
    case 'amount':
      return (
        <InputRow
          label={`${label} (${GetCorrespondingName(CHARGE_TYPES, form[field.typeKey])})`}
          placeholder={pleaseEnter}
          inputMode="decimal"
          selectTextOnFocus
          value={String(form[field.key] ?? '')}
          onChange={(text) => change({ [field.key]: text })}
        />
      );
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
      return <PhotoStrip label={label} getPhoto={takeDocumentPhoto} {...props.attachments} />;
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
