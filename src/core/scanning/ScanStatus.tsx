import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { Text } from '@/core/widgets/Text';
import type { ScanQueue } from './useScanQueue';

/** How many codes are waiting, and those that weren't counted. Toasts alone are missed at scanning speed. */
export function ScanStatus({ queue: { pending, failures, clearFailures } }: { queue: ScanQueue }) {
  return (
    <>
      {failures.length > 0 && (
        <View style={styles.failures}>
          <ScrollView style={styles.list} keyboardShouldPersistTaps="always">
            {failures.map(({ id, code, message }) => (
              <Text key={id} role="alert" tone="danger" style={styles.failure}>
                <Text tone="danger" strong>
                  {code}
                </Text>
                {`\n${message || 'Not counted!'}`}
              </Text>
            ))}
          </ScrollView>
          <IconButton
            icon="close"
            label="Dismiss failed scans"
            size={20}
            color={colors.danger}
            onPress={clearFailures}
          />
        </View>
      )}
      {pending > 0 && (
        <View style={styles.pending}>
          <ActivityIndicator size="small" color={colors.brand} aria-hidden />
          <Text tone="soft">{`Sending ${pending}`}</Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  failures: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingLeft: space(3),
    borderRadius: radius.control,
    backgroundColor: colors.dangerSoft,
  },
  list: { flex: 1, maxHeight: 132, marginVertical: space(1) },
  failure: { paddingVertical: space(1) },
  pending: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
});
