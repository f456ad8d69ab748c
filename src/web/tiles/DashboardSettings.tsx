import { useState } from 'react';
import { ChoiceSheet } from '@/core/forms/ChoiceSheet';
import { Screen } from '@/core/frame/Screen';
import { MenuCard } from '@/core/homes/MenuCard';
import { go } from '@/core/navigation/navigation';
import { SetGlobalConstants, useSession } from '@/core/session/session';

const dashboards = ['Inventory Dashboard', 'Green Dashboard', 'Box Dashboard', 'Lomba Dashboard'];

const themes = [
  { name: 'Blue', id: '#1A95D4' },
  { name: 'black', id: '#000' },
  { name: 'lightGreen', id: '#4B919B' },
  { name: 'lightGold', id: '#CFA57D' },
  { name: 'shadedGreen', id: '#0DA28C' },
  { name: 'roseGold', id: '#D69D8A' },
  { name: 'Red', id: '#FF3333' },
  { name: 'skyBlue', id: '#32C3F2' },
  { name: 'Yellow', id: '#E9C84A' },
  { name: 'lightGray', id: '#9395A4' },
  { name: 'Purple', id: '#9147A7' },
  { name: 'Pink', id: '#FF5E86' },
];

/** Opens the alternative dashboards, and sets the colour of the till's and the shop's buttons until the app restarts. */
export function DashboardSettings() {
  const theme = useSession((session) => session.AppTheme);
  const [isChoosing, setChoosing] = useState(false);

  return (
    <Screen title="Settings" scroll>
      <MenuCard
        rows={dashboards.map((link) => ({
          icon: 'speedometer-outline',
          title: link,
          onPress: () => go('DashboardTabNavigator', { link }),
        }))}
      />
      <MenuCard
        rows={[
          {
            icon: 'book-outline',
            title: 'Theme Color',
            caption: themes.find(({ id }) => id === theme.color)?.name,
            onPress: () => setChoosing(true),
          },
        ]}
      />
      <ChoiceSheet
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        title="Theme Color"
        options={themes}
        value={theme.color}
        onPick={(color) => SetGlobalConstants({ AppTheme: { ...theme, color } })}
      />
    </Screen>
  );
}
