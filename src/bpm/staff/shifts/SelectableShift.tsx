import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RecordRow } from '@/core/lists/RecordRow';
import { space, touch } from '@/core/theme';
import { toggled } from '@/core/values/toggled';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { RadioDot } from '../RadioDot';
import { useSelection } from '../useSelection';
import type { ShiftRow } from './shiftRows';

/** The selected shifts, and the one that is marked as the default. No request carries that mark. */
export function useShiftSelection() {
  const selection = useSelection<string>();
  const [defaultGuid, setDefaultGuid] = useState('');
  return {
    ...selection,
    defaultGuid,
    toggle(guid: string) {
      if (toggled(selection.ids, guid).length === 0) setDefaultGuid('');
      selection.toggle(guid);
    },
    toggleDefault(guid: string) {
      if (!defaultGuid && !selection.ids.includes(guid)) selection.toggle(guid);
      setDefaultGuid(defaultGuid ? '' : guid);
    },
  };
}

type SelectableShiftProps = { shift: ShiftRow; selection: ReturnType<typeof useShiftSelection> };

/** A shift in select mode. Once a default is set, only that shift offers the mark. */
export function SelectableShift({ shift: { guid_id, name, code }, selection }: SelectableShiftProps) {
  const selected = selection.ids.includes(guid_id);
  const isDefault = selection.defaultGuid === guid_id;
  const mark = (
    <Touchable
      role="switch"
      aria-label={`Default: ${name}`}
      aria-checked={isDefault}
      onPress={() => selection.toggleDefault(guid_id)}
      style={styles.mark}
    >
      <Text variant="caption" tone={isDefault ? 'brand' : 'soft'} strong={isDefault} maxFontSizeMultiplier={1.2}>
        Default
      </Text>
    </Touchable>
  );
  return (
    <RecordRow
      title={name}
      lines={[code]}
      selected={selected}
      action={isDefault || !selection.defaultGuid ? mark : null}
      right={<RadioDot selected={selected} />}
      onPress={() => selection.toggle(guid_id)}
    />
  );
}

const styles = StyleSheet.create({
  mark: { minWidth: touch.min, minHeight: touch.min, justifyContent: 'center', paddingHorizontal: space(1) },
});
