import { type ReactNode, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { colors, FontSize, PredefinedColors, radius, space, touch } from '@/core/theme';
import { BottomSheet } from '@/core/widgets/BottomSheet';
import { Icon } from '@/core/widgets/Icon';

type Mark = 'item' | 'circle' | 'tick' | 'check' | 'radio';

export interface SelectPickerProps<Row extends object, IdField extends keyof Row> {
  /** "native" stands in a form as a field with a border; "popup" is a plain row, or the host's own trigger. */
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
}

/** One choice out of a short list, shown in a sheet. */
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
        <Pressable role="button" onPress={open}>
          {ownTrigger}
        </Pressable>
      ) : ownTrigger === undefined ? (
        <Pressable
          role="combobox"
          aria-label={nameOf(data[index]) || 'Choose'}
          aria-expanded={isOpen}
          onPress={open}
          hitSlop={space(2)}
          style={[styles.trigger, mode === 'native' && [styles.field, pickerStyle]]}
        >
          <Text style={styles.chosenText} numberOfLines={1}>
            {nameOf(data[index])}
          </Text>
          <Icon name="caret-down-sharp" size={12} color={colors.textSoft} />
        </Pressable>
      ) : null}
      <BottomSheet visible={isOpen} onClose={close}>
        <View role="radiogroup">
          {data.map((row, at) => (
            <Option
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

/** State of the widget's own that takes up the host's value whenever that changes. */
function useFollowing<Value>(given: Value) {
  const [state, setState] = useState({ given, own: given });
  const current = state.given === given ? state : { given, own: given };
  if (current !== state) setState(current);
  return [current.own, (own: Value) => setState({ given, own })] as const;
}

type OptionProps = { name: string; isChosen: boolean; mark: Mark; side: 'left' | 'right'; onPress: () => void };

function Option({ name, isChosen, mark, side, onPress }: OptionProps) {
  const ink = isChosen ? colors.brand : 'rgba(0,0,0,0.2)';
  return (
    <Pressable
      role="radio"
      aria-label={name}
      aria-checked={isChosen}
      onPress={onPress}
      android_ripple={{ color: colors.line }}
      style={[styles.option, side === 'right' && styles.markedRight]}
    >
      {mark === 'circle' && <View style={[styles.dot, { backgroundColor: ink }]} />}
      {mark === 'tick' && <Icon name="checkmark-sharp" size={20} color={ink} />}
      <Text style={[styles.optionText, mark === 'item' && isChosen && styles.chosenOption]}>{name}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  trigger: {
    minHeight: touch.min,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingHorizontal: space(3),
    borderRadius: radius.control,
    backgroundColor: PredefinedColors.bgChat,
  },
  field: { borderWidth: 1, borderColor: colors.line, backgroundColor: colors.card },
  chosenText: { flex: 1, fontSize: FontSize.m, color: colors.text },
  option: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  markedRight: { flexDirection: 'row-reverse' },
  dot: { width: 10, height: 10, borderRadius: 5 },
  optionText: { flex: 1, fontSize: FontSize.m, color: colors.text },
  chosenOption: { color: colors.brand, fontWeight: '600' },
});
