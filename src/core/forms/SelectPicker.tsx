import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { colors, divider, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { FieldProps } from './FormField';
import { PickRow } from './FormRows';
import { CheckMark } from './Option';

type Mark = 'item' | 'circle' | 'tick' | 'check' | 'radio';

interface SelectPickerProps<Row extends object, IdField extends keyof Row> extends FieldProps {
  /** Both render as a form row; "popup" also accepts a trigger of the host's own. */
  mode?: 'native' | 'popup';
  data?: readonly Row[];
  selectedId?: unknown;
  selectionIdField?: IdField;
  selectionNameField?: keyof Row;
  /** Opens the list without its trigger. */
  showPicker?: boolean;
  itemSelectCallBackF?: (id: Row[IdField], index: number, record: Row) => void;
  cancelCallBackF?: () => void;
  triggerBtnUIF?: () => ReactNode;
  activeIndicatorType?: Mark;
  activeIndicatorPosition?: 'left' | 'right';
  pickerStyle?: StyleProp<ViewStyle>;
  placeholder?: string;
  disabled?: boolean;
}

/** A form row that picks one record of a short list in a sheet. */
export function SelectPicker<Row extends object, IdField extends keyof Row = 'id' & keyof Row>({
  mode = 'native',
  data = [],
  selectedId = 0,
  selectionIdField = 'id' as IdField,
  selectionNameField = 'name' as keyof Row,
  showPicker = false,
  itemSelectCallBackF,
  cancelCallBackF,
  triggerBtnUIF,
  activeIndicatorType = 'item',
  activeIndicatorPosition = 'left',
  pickerStyle,
  ...field
}: SelectPickerProps<Row, IdField>) {
  const [isOpen, setOpen] = useFollowing(showPicker);
  const [chosenId, setChosenId] = useFollowing(selectedId);
  const [position, setPosition] = useState(-1);

  // Records can share an id: the tapped one counts, else the last.
  const index =
    data[position]?.[selectionIdField] === chosenId
      ? position
      : data.findLastIndex((row) => row[selectionIdField] === chosenId);
  const nameOf = (row?: Row) => String(row?.[selectionNameField] ?? '');

  const open = () => setOpen(true);
  const close = () => {
    setOpen(false);
    cancelCallBackF?.();
  };
  const choose = (row: Row, at: number) => {
    setChosenId(row[selectionIdField]);
    setPosition(at);
    setOpen(false);
    itemSelectCallBackF?.(row[selectionIdField], at, row);
  };

  const ownTrigger = mode === 'popup' ? triggerBtnUIF?.() : undefined;
  return (
    <>
      {ownTrigger ? (
        <Touchable onPress={open}>{ownTrigger}</Touchable>
      ) : ownTrigger === undefined ? (
        <View style={pickerStyle}>
          <PickRow {...field} value={nameOf(data[index])} onPress={open} />
        </View>
      ) : null}
      <BottomSheet visible={isOpen} onClose={close} title={field.label ?? field.placeholder}>
        <View role="radiogroup">
          {data.map((row, at) => (
            <ListRow
              // biome-ignore lint/suspicious/noArrayIndexKey: records can share an id
              key={at}
              name={nameOf(row)}
              isChosen={at === index}
              mark={activeIndicatorType}
              side={activeIndicatorPosition}
              onPress={() => choose(row, at)}
            />
          ))}
        </View>
      </BottomSheet>
    </>
  );
}

/** Local state that resets to the prop whenever the prop changes. */
function useFollowing<Value>(given: Value) {
  const [state, setState] = useState({ given, own: given });
  // With `===`, NaN would count as a change on every render.
  const current = Object.is(state.given, given) ? state : { given, own: given };
  if (current !== state) setState(current);
  return [current.own, (own: Value) => setState({ given, own })] as const;
}

type ListRowProps = { name: string; isChosen: boolean; mark: Mark; side: 'left' | 'right'; onPress: () => void };

function ListRow({ name, isChosen, mark, side, onPress }: ListRowProps) {
  return (
    <Touchable
      role="radio"
      aria-label={name}
      aria-checked={isChosen}
      onPress={onPress}
      style={[styles.option, side === 'right' && styles.markedRight]}
    >
      {mark === 'circle' && <CheckMark checked={isChosen} />}
      {mark === 'tick' && <Icon name="checkmark-sharp" size={20} color={isChosen ? colors.brand : colors.line} />}
      <Text variant={isChosen ? 'title' : 'large'} tone={isChosen ? 'brand' : 'default'} style={styles.optionText}>
        {name}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  option: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    ...divider.bottom,
  },
  markedRight: { flexDirection: 'row-reverse' },
  optionText: { flex: 1 },
});
