import { useState } from 'react';
import { Screen } from '@/core/frame/Screen';
import { MenuCard } from '@/core/homes/MenuCard';
import type { ScreenProps } from '@/core/navigation/navigation';
import { pick } from '@/core/navigation/pick';
import type { Choice } from '@/core/values/choice';

const settings = [
  { title: 'Payment', icon: 'card-outline' },
  { title: 'Communication', icon: 'chatbubbles-outline' },
  { title: 'Print', icon: 'print-outline' },
];

/** The backend has no choices for these settings, so each picker is empty and nothing is stored. */
export function POSSettings({ navigation }: ScreenProps<'POSSettings'>) {
  const [chosen, setChosen] = useState<Record<string, Choice>>({});

  async function choose(pageTitle: string) {
    const choice = await pick(navigation, 'POSCommonList', { pageTitle });
    if (choice) setChosen((before) => ({ ...before, [pageTitle]: choice }));
  }

  return (
    <Screen scroll title="Settings">
      <MenuCard
        rows={settings.map((row) => ({ ...row, caption: chosen[row.title]?.name, onPress: () => choose(row.title) }))}
      />
    </Screen>
  );
}
