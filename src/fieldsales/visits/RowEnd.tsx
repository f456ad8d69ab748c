import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';

/** A date and the chevron, beside the title of a wide `RecordRow`. */
export function RowEnd({ date }: { date: string }) {
  return (
    <View style={styles.end}>
      <Text variant="caption" tone="soft" maxFontSizeMultiplier={1.2}>
        {date}
      </Text>
      <Icon name="chevron-forward" size={18} color={colors.textSoft} />
    </View>
  );
}

const styles = StyleSheet.create({ end: { flexDirection: 'row', alignItems: 'center', gap: space(1) } });
