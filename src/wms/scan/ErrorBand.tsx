import { ScrollView, StyleSheet, View } from 'react-native';
import { colors, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

/** Stays under the scanner until the operator closes it. */
export function ErrorBand({ lines, onClose }: { lines: readonly string[]; onClose: () => void }) {
  return (
    <View style={styles.band}>
      <Touchable accessibilityHint="Closes the message" onPress={onClose} style={styles.top}>
        <Text variant="title" tone="danger">
          Error Message
        </Text>
        <Icon name="close" color={colors.danger} />
      </Touchable>
      <ScrollView style={styles.lines} keyboardShouldPersistTaps="always">
        <Text role="alert">{lines.join('\n')}</Text>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: space(4), paddingBottom: space(3), backgroundColor: colors.dangerSoft },
  top: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  lines: { maxHeight: 120 },
});
