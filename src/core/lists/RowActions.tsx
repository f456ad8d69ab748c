import { StyleSheet, View } from 'react-native';
import { colors, divider } from '@/core/theme';
import { Button, type ButtonProps } from '@/core/widgets/Button';

type RowAction = Pick<ButtonProps, 'title' | 'onPress' | 'icon' | 'busy' | 'disabled'> & {
  danger?: boolean;
  /** Its part of the bar's width, for a long title. */
  shares?: number;
};

interface RowActionsProps {
  actions: readonly RowAction[];
  /** Names the record for screen readers. */
  label?: string;
}

/** A bar of buttons, for the `footer` of a `RecordRow`. Renders nothing without actions. */
export function RowActions({ actions, label }: RowActionsProps) {
  if (actions.length === 0) return null;
  return (
    <View role="group" aria-label={label} style={styles.bar}>
      {actions.map(({ danger, shares = 1, ...button }, index) => (
        <View key={button.title} style={[styles.action, { flex: shares }, index > 0 && styles.divided]}>
          <Button {...button} kind="text" compact tone={danger ? 'danger' : 'brand'} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', ...divider.top },
  action: { justifyContent: 'center' },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.line },
});
