import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme';
import { Chevron } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';

/** A date and the chevron, beside the title of a wide `RecordRow`. */
export function RowEnd({ date }: { date: string }) {
  return (
    <View style={styles.end}>
      <Text variant="caption" tone="soft" maxFontSizeMultiplier={1.2}>
        {date}
      </Text>
      <Chevron />
    </View>
  );
}

const styles = StyleSheet.create({ end: { flexDirection: 'row', alignItems: 'center', gap: space(1) } });
