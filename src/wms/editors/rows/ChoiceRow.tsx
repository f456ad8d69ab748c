/*
 * Draws a choice as a pressable row and a radio field as a radio group. Pressing the row opens the
 * picker, and the picked row becomes form changes that go up through `change`. The form itself
 * stays with the parent.
 */
import { StyleSheet, View } from 'react-native';
import { PickRow } from '@/core/forms/FormRows';
import { RadioRow } from '@/core/forms/RadioRow';
import { space } from '@/core/theme';
import { tell } from '@/platform/feedback';
import { choiceName, pickedValues } from '../choices';
import type { ChoiceField, RadioField } from '../fieldTypes';
import type { RowProps, ValueProps } from './rowProps';

export function ChoiceRow({ field, form, change, openPicker }: RowProps<ChoiceField>) {
  const held = field.key && form[field.key];
  // Null, as in an unset batch_id, becomes undefined, while 0 stays an id.
  const id = typeof held === 'number' ? held : undefined;
  // A partner id of 0 also counts as lacking.
  const lacksPartner = field.needsPartner && !form.primary_partner_id;

  async function choose() {
    if (lacksPartner) return tell('Select partner!!');
    const row = await openPicker(field.picker, field.label, id);
    // Passing the held id lets `pickedValues` skip the resets when the same row is picked again.
    if (row) change(pickedValues(field, row, id));
  }

  const row = (
    <PickRow
      label={field.label}
      value={choiceName(field, form)}
      // A loaded header has no name for some of its ids.
      placeholder={id ? 'Selected earlier' : field.placeholder}
      icon="chevron-forward"
      onPress={choose}
    />
  );
  if (!field.owner) return row;
  return (
    <View role="group" aria-label={field.label} style={styles.withOwner}>
      {row}
      <RadioFieldRow field={field.owner} form={form} change={change} />
    </View>
  );
}

/**
 * The radio works with strings, so the number is converted both ways.
 */
export function RadioFieldRow({ field, form, change }: ValueProps<RadioField>) {
  return (
    <RadioRow
      label={field.label}
      options={field.options.map(({ label, value }) => ({ id: value, name: label }))}
      value={String(form[field.key])}
      onChange={(value) => change({ [field.key]: Number(value) })}
    />
  );
}

const styles = StyleSheet.create({ withOwner: { gap: space(2) } });
