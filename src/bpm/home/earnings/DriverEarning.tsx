import { Text } from '@/core/widgets/Text';
import { EarningsPage } from './EarningsPage';

/** Sample earnings, as a screen or embedded in the inventory dashboard. */
export function DriverEarning({ embedded }: { embedded?: boolean }) {
  return (
    <EarningsPage embedded={embedded}>
      <Text variant="caption" tone="soft" center>
        {'Amounts are net of Express Pay fees and may not\ninclude bonuses calculated weekly'}
      </Text>
    </EarningsPage>
  );
}
