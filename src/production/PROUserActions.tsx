import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScreenBody } from '@/core/frame/Screen';
import { type AppTab, AppTypeTabNavigator } from '@/core/homes/AppTypeTabNavigator';
import { MainHomeHeader } from '@/core/homes/MainHomeHeader';
import { type HomeTile, TileGroup } from '@/core/homes/TileGroup';
import { UserBand } from '@/core/homes/TileMenuHome';
import { ContextCard } from './ContextCard';
import { SetPROGlobalVarsPROOrderData } from './variables';

const actions: HomeTile[] = [
  { name: 'QC Task', icon: 'shield-checkmark-outline', navigateTo: 'PROQCTaskAdd' },
  { name: 'Process Session', icon: 'git-network-outline', navigateTo: 'PROProcessSession' },
  { name: 'User Session', icon: 'person-outline', navigateTo: 'PROUserSession' },
  { name: 'Machine Session', icon: 'cog-outline', navigateTo: 'PROMachineSession' },
];

/** The home of production: the operator chooses what to work on, then opens an action. */
export function PROUserActions() {
  const navigation = useNavigation();

  useEffect(() => {
    void SetPROGlobalVarsPROOrderData();
  }, []);

  return (
    <ScreenBody
      scroll
      header={
        <>
          <MainHomeHeader navigation={navigation} />
          <UserBand />
        </>
      }
    >
      <ContextCard />
      <TileGroup title="Actions" tiles={actions} />
    </ScreenBody>
  );
}

const tabs: AppTab[] = [{ name: 'Home', icon: 'desktop', getComponent: () => PROUserActions }];

export const PROTabNavigatorInit = () => <AppTypeTabNavigator tabs={tabs} />;
