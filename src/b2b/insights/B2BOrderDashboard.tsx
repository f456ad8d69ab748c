import { HeaderBand } from '@/core/frame/HeaderBand';
import { ScreenBody } from '@/core/frame/Screen';
import { useUser } from '@/core/session/session';
import { getGreetingTimeF } from '@/core/values/dates';
import { useClock } from '@/core/values/useClock';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';
import { OrderOverview } from '@/wms/public';
import { Header } from '../portal/Header';

/** Fixed texts: the backend has no operation for these figures. */
const summaryLines = [
  'Total Purchase Orders: 2, Items: 10, Value: 20000',
  'Fill rate: 10',
  'Lead time: 2 days',
  'Return Approval TAT: 1 day',
];

const weekOnWeek = { code: 'WTD', previousCode: 'LWTD' };

/** A distributor's documents by status. */
export function B2BOrderDashboard() {
  const { UserName } = useUser();
  const greeting = useClock(getGreetingTimeF);

  return (
    <ScreenBody header={<Header />} scroll>
      <HeaderBand>
        <Text tone="onBrand">{`${greeting}..`}</Text>
        <Text variant="heading" tone="onBrand">
          {UserName}
        </Text>
      </HeaderBand>
      <Card>
        {summaryLines.map((line) => (
          <Text key={line}>{line}</Text>
        ))}
      </Card>
      <OrderOverview insightCodes={weekOnWeek} />
    </ScreenBody>
  );
}
