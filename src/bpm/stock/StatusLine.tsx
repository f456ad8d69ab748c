import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme';
import { Badge, type BadgeProps } from '@/core/widgets/Badge';
import { Text } from '@/core/widgets/Text';

/** A list row's status: its label, and the pill if the status has a name. */
export function StatusLine(status: BadgeProps) {
  return (
    <View style={styles.line}>
      <Text tone="soft">Status :</Text>
      {status.text ? <Badge {...status} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space(2) },
});
