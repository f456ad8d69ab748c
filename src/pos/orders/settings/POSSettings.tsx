import { Screen } from '@/core/frame/Screen';
import { MenuCard } from '@/core/homes/MenuCard';
import { go } from '@/core/navigation/navigation';

const settings = [
  { title: 'Payment', icon: 'card-outline' },
  { title: 'Communication', icon: 'chatbubbles-outline' },
  { title: 'Print', icon: 'print-outline' },
];

/** The backend has no choices for these settings, so each picker is empty and nothing is stored. */
export function POSSettings() {
  return (
    <Screen scroll title="Settings">
      <MenuCard
        rows={settings.map((row) => ({ ...row, onPress: () => go('POSCommonList', { pageTitle: row.title }) }))}
      />
    </Screen>
  );
}
