import { useReducer, useState } from 'react';
import { Pressable, StyleSheet, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { log } from '@/core/log';
import { colors, FontSize, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Picture } from '@/core/widgets/Picture';

/** A choice of a radio group. What it leaves out gets a default when the group is first drawn. */
export interface RadioButton {
  /** The text, or the picture's address; unique within a group. */
  label?: string;
  value?: string | number;
  selected?: boolean;
  disabled?: boolean;
  color?: string;
  size?: number;
  layout?: 'row' | 'column';
}

export interface RadioGroupProps {
  /** The host's own records: the group marks the choice in them. For another list, give the group another `key`. */
  radioButtons: RadioButton[];
  labelType?: 'text' | 'image';
  flexDirection?: ViewStyle['flexDirection'];
  /** Receives the whole list after each change. */
  onPress?: (radioButtons: RadioButton[]) => void;
}

export function RadioGroup({ radioButtons, labelType = 'text', flexDirection = 'column', onPress }: RadioGroupProps) {
  // The records change in place, which compiled memoising would not see.
  'use no memo';
  const [entries] = useState(() => prepareRadioButtons(radioButtons));
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  const choose = (entry: RadioButton) => {
    if (entry.selected) return;
    for (const other of entries) other.selected = other === entry;
    redraw();
    onPress?.(entries);
  };

  return (
    <View role="radiogroup" style={[styles.group, { flexDirection }, flexDirection !== 'column' && styles.wrapping]}>
      {entries.map((entry) => (
        <Choice key={entry.label} {...entry} isPicture={labelType === 'image'} onPress={() => choose(entry)} />
      ))}
    </View>
  );
}

/** Fills in what the entries leave out, and leaves only the first selected one selected. */
export function prepareRadioButtons(entries: RadioButton[]): Required<RadioButton>[] {
  let isTaken = false;
  return entries.map((entry) => {
    const label = entry.label || 'You forgot to give label';
    if (entry.selected && isTaken) log('Radio group: more than one entry is selected, left out:', label);
    const selected = Boolean(entry.selected) && !isTaken;
    isTaken ||= selected;
    return Object.assign(entry, {
      label,
      value: entry.value || label,
      selected,
      disabled: Boolean(entry.disabled),
      color: entry.color || '#444',
      size: entry.size || 24,
      layout: entry.layout || ('row' as const),
    });
  });
}

type ChoiceProps = Required<RadioButton> & { isPicture: boolean; onPress: () => void };

function Choice({ label, selected, disabled, color, size, layout, isPicture, onPress }: ChoiceProps) {
  const { width } = useWindowDimensions();
  const ring = { width: size, height: size, borderRadius: size / 2, borderColor: selected ? colors.brand : color };

  return (
    <Pressable
      role="radio"
      aria-label={isPicture ? undefined : label}
      aria-checked={selected}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={[styles.choice, { flexDirection: layout }, disabled && styles.disabled]}
    >
      <View style={[styles.ring, ring, !selected && styles.empty]}>
        {selected && <Icon name="checkmark" size={size * 0.65} color={colors.brand} />}
      </View>
      {isPicture ? (
        <View style={[styles.picture, { width: width / 2.35 }]}>
          <Picture uri={label} style={styles.pictureFill} />
        </View>
      ) : (
        <Text style={[styles.label, selected && styles.chosen]}>{label}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  group: { alignSelf: 'center', maxWidth: '100%' },
  wrapping: { flexWrap: 'wrap', justifyContent: 'center' },
  choice: {
    maxWidth: '100%',
    minHeight: touch.min,
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 10,
    paddingVertical: space(1),
  },
  disabled: { opacity: 0.2 },
  ring: { borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  empty: { opacity: 0.55 },
  label: { flexShrink: 1, fontSize: FontSize.m, color: colors.text },
  chosen: { color: colors.brand, fontWeight: '600' },
  picture: { height: 250, justifyContent: 'center' },
  pictureFill: { width: '100%', height: '90%' },
});
