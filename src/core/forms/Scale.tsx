import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Touchable } from '@/core/widgets/Touchable';

interface ScaleProps<Step> {
  /** The group's accessible name. */
  label: string;
  steps: readonly Step[];
  value: number;
  /** Also called for the step that is already selected. */
  onPress: (value: number) => void;
  renderStep: (step: Step, checked: boolean) => ReactNode;
}

/** The steps of a rating or a grade, side by side in equal parts. */
export function Scale<Step extends { value: number; name: string }>({
  label,
  steps,
  value,
  onPress,
  renderStep,
}: ScaleProps<Step>) {
  return (
    <View role="radiogroup" aria-label={label} style={styles.row}>
      {steps.map((step) => {
        const checked = step.value === value;
        return (
          <Touchable
            key={step.value}
            role="radio"
            aria-label={step.name}
            aria-checked={checked}
            onPress={() => onPress(step.value)}
            style={[styles.step, checked && styles.checked]}
          >
            {renderStep(step, checked)}
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  step: { flex: 1, alignItems: 'center', gap: space(1), paddingVertical: space(2), borderRadius: radius.control },
  checked: { backgroundColor: colors.brandSoft },
});
