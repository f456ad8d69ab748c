import { StyleSheet } from 'react-native';
import { colors, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { Text } from '@/core/widgets/Text';

interface BenefitRowProps {
  name: string;
  note?: string;
  icon: string;
  /** What has been applied, in place of the "Apply" link. */
  applied?: string;
  onApply?: () => void;
  onRemove: () => void;
}

/** Loyalty points, a promo code or a gift voucher. */
export function BenefitRow({ name, note, icon, applied, onApply, onRemove }: BenefitRowProps) {
  return (
    <Card style={styles.row}>
      <Icon name={icon} size={22} color={colors.brand} />
      <Text strong style={styles.name}>
        {name}
        <Text tone="soft">{note}</Text>
      </Text>
      {applied ? (
        <>
          <Text tone="good" strong style={styles.applied}>
            {applied}
          </Text>
          <IconButton icon="close-circle" label={`Remove ${name}`} size={20} color={colors.danger} onPress={onRemove} />
        </>
      ) : (
        <Button kind="text" title="Apply" label={`Apply ${name}`} onPress={onApply} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 0, paddingVertical: space(1), paddingRight: space(1) },
  name: { flex: 1, marginHorizontal: space(2) },
  applied: { maxWidth: '50%' },
});
