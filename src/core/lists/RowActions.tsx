import { StyleSheet, View } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

type RowAction = { title: string; onPress: () => void; danger?: boolean };

/** A bar of equally wide buttons, for the `footer` of a `RecordRow`. Renders nothing without actions. */
export function RowActions({ actions }: { actions: readonly RowAction[] }) {
  if (actions.length === 0) return null;
  return (
    <View style={styles.bar}>
      {actions.map(({ title, onPress, danger }, index) => (
        <Touchable key={title} onPress={onPress} style={[styles.action, index > 0 && styles.divided]}>
          <Text tone={danger ? 'danger' : 'brand'} strong center>
            {title}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  action: {
    flex: 1,
    minHeight: touch.min,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space(2),
  },
  divided: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.line },
});
