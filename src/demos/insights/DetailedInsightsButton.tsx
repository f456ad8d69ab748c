import { openByName } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';

const title = 'Detailed Insights';

/** Without a category, the list opens on its top level. */
export const DetailedInsightsButton = () => (
  <Button title={title} onPress={() => openByName('BPMInsightsCommonList', { dataRow: { name: title } })} />
);
