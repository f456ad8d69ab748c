import { StyleSheet } from 'react-native';
import { space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';

export const sampleAmount = '₹ 1837.00';

export function TotalPayable() {
  return (
    <Card style={styles.card}>
      <Text tone="soft">Total Payable</Text>
      <Text variant="display">{sampleAmount}</Text>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'center', gap: space(1), paddingVertical: space(8) } });
