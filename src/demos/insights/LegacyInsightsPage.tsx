import { get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { HeaderBand } from '@/core/frame/HeaderBand';
import { ScreenBody } from '@/core/frame/Screen';
import { TitleBar } from '@/core/frame/TitleBar';
import { go } from '@/core/navigation/navigation';
import * as s from '@/core/values/shape';
import { Button } from '@/core/widgets/Button';
import { DetailedInsightsButton } from './DetailedInsightsButton';
import { InventorySummary } from './InventoryBox';
import { LegacyInsightsCharts } from './LegacyInsightsCharts';

/** Read as text, so that a missing count stays blank. */
const retailCounts = s.record({
  Stores: s.text,
  StoreGroups: s.text,
  Users: s.text,
  UserGroups: s.text,
  Departments: s.text,
  Regions: s.text,
});

const loadRetailCounts = () => get('GetBpmRetailDashboardData', '', envelope(retailCounts));

/** The former Insights tab. */
export function LegacyInsightsPage() {
  const counts = useRequest(loadRetailCounts).data ?? retailCounts({});
  const lines = [
    `${counts.Stores} Stores | ${counts.StoreGroups} Store Groups`,
    `${counts.Users} Users | ${counts.UserGroups} User Groups`,
    `${counts.Departments} Departments | ${counts.Regions} Regions`,
  ];
  return (
    <ScreenBody header={<TitleBar title="Insights" />} scroll>
      <HeaderBand>
        <InventorySummary title="AVAILABLE RETAIL" lines={lines} />
      </HeaderBand>
      <LegacyInsightsCharts />
      <DetailedInsightsButton />
      <Button kind="outline" title="Sample Insights" onPress={() => go('DriverEarning')} />
    </ScreenBody>
  );
}
