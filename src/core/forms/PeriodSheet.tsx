import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { colors, touch } from '@/core/theme';
import { AfterFirstPaint } from '@/core/widgets/AfterFirstPaint';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { ChoiceSheet } from './ChoiceSheet';

interface PeriodSheetProps<Period> {
  periods: readonly Period[];
  value: Period;
  onChange: (period: Period) => void;
  /** For bands in the brand's colour. */
  onBrand?: boolean;
}

/** The calendar button with the period's name, and the sheet that it opens. */
export function PeriodSheet<Period extends { name: string }>({
  periods,
  value,
  onChange,
  onBrand = false,
}: PeriodSheetProps<Period>) {
  const [isOpen, setIsOpen] = useState(false);
  const color = onBrand ? colors.onBrand : colors.brand;
  return (
    <>
      <Touchable aria-label={`Period, ${value.name}`} onPress={() => setIsOpen(true)} style={styles.button}>
        <Icon name="calendar-outline" size={18} color={color} />
        <Text variant="caption" tone={onBrand ? 'onBrand' : 'brand'} numberOfLines={1} maxFontSizeMultiplier={1.4}>
          {value.name}
        </Text>
      </Touchable>
      <AfterFirstPaint>
        <ChoiceSheet
          visible={isOpen}
          onClose={() => setIsOpen(false)}
          title="Period"
          options={periods.map(({ name }) => ({ id: name, name }))}
          value={value.name}
          onPick={(name) => {
            const period = periods.find((one) => one.name === name);
            if (period) onChange(period);
          }}
        />
      </AfterFirstPaint>
    </>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: touch.min, minHeight: touch.min, alignItems: 'center', justifyContent: 'center', gap: 2 },
});
