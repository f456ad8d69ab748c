import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';
import { Button, type ButtonProps } from '@/core/widgets/Button';

type RowAction = Pick<ButtonProps, 'title' | 'onPress' | 'icon' | 'busy'> & { danger?: boolean };

interface RowActionsProps {
  actions: readonly RowAction[];
  /** Names the record for screen readers. */
  label?: string;
}

/** A bar of equally wide buttons, for the `footer` of a `RecordRow`. Renders nothing without actions. */
export function RowActions({ actions, label }: RowActionsProps) {
  if (actions.length === 0) return null;
  return (
    <View role="group" aria-label={label} style={styles.bar}>
      {actions.map(({ danger, ...button }, index) => (
        <View key={button.title} style={[styles.action, index > 0 && styles.divided]}>
          <Button {...button} kind="text" compact tone={danger ? 'danger' : 'brand'} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  action: { flex: 1, justifyContent: 'center' },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.line },
});
