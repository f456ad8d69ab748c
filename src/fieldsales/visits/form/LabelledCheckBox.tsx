import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

interface LabelledCheckBoxProps {
  /** The initial state. Only the box's border keeps following it. */
  isSelected?: boolean;
  label: string;
  /** Passed back to the callback. */
  flag: string;
  checkCallBackF: (flag: string, isChecked: boolean) => void;
  rowStyle?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  markStyle?: StyleProp<ViewStyle>;
}

/** A check box that keeps its own state. */
export function LabelledCheckBox({
  isSelected = false,
  label,
  flag,
  checkCallBackF,
  rowStyle,
  boxStyle,
  markStyle,
}: LabelledCheckBoxProps) {
  const [isChecked, setChecked] = useState(isSelected);
  const toggle = () => {
    setChecked(!isChecked);
    checkCallBackF(flag, !isChecked);
  };
  return (
    <Touchable role="checkbox" aria-checked={isChecked} onPress={toggle} style={[styles.row, rowStyle]}>
      <View style={[styles.box, isSelected && styles.selected, boxStyle]}>
        {isChecked ? <View style={[styles.mark, markStyle]} /> : null}
      </View>
      <Text>{label}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(2) },
  box: { width: 20, height: 20, padding: 2, borderWidth: 2, borderRadius: 4, borderColor: colors.border },
  selected: { borderColor: colors.brand },
  mark: { flex: 1, borderRadius: 2, backgroundColor: colors.goodText },
});
