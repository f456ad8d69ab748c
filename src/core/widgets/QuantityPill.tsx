import { StyleSheet, View } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface QuantityPillProps {
  quantity: number | string;
  /** Makes it a button, which opens the quantity's sheet. The label names the line. */
  edit?: { label: string; onPress: () => void; disabled?: boolean };
  /** Nothing is left to count. */
  isComplete?: boolean;
}

/** A row's main figure. It is filled while a tap can change it. */
export function QuantityPill({ quantity, edit, isComplete = false }: QuantityPillProps) {
  const tone = isComplete ? 'good' : 'brand';
  const isFilled = edit !== undefined && !edit.disabled;
  const look = [styles.pill, { backgroundColor: fills[tone][isFilled ? 'strong' : 'soft'] }];
  const figure = (
    <Text variant="title" tone={isFilled ? 'onBrand' : tone} strong maxFontSizeMultiplier={1.3}>
      {quantity}
    </Text>
  );

  if (!edit) return <View style={look}>{figure}</View>;
  return (
    <Touchable
      aria-label={`${edit.label}, ${quantity}`}
      disabled={edit.disabled}
      onPress={edit.onPress}
      style={[look, styles.button]}
    >
      {figure}
    </Touchable>
  );
}

const fills = {
  brand: { strong: colors.brand, soft: colors.brandSoft },
  good: { strong: colors.goodText, soft: colors.goodSoft },
};

const styles = StyleSheet.create({
  pill: {
    minWidth: touch.min,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space(2),
    paddingVertical: space(1),
    borderRadius: touch.button / 2,
  },
  button: { minWidth: touch.button, minHeight: touch.button },
});
