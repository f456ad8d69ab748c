import { useEffect } from 'react';
import { storeHomeScreens } from '@/bpm/home/screens';
import { chatScreens } from '@/chat/screens';
import { dataOr, isSuccess } from '@/core/backend/result';
import { type AppTab, AppTypeTabNavigator } from '@/core/homes/AppTypeTabNavigator';
import { TileMenuHome } from '@/core/homes/TileMenuHome';
import { toast } from '@/platform/feedback';
import { loadStores, lookUpPortal, noStoresMessage, resumeStore } from '@/product/public';
import { shopScreens } from '../screens';
import { homeSections } from './tiles';

const tabs: AppTab[] = [
  { name: 'Home', icon: 'desktop', getComponent: shopScreens.B2BHome },
  { name: 'Shop', icon: 'list', getComponent: shopScreens.EcomHome },
  { name: 'Insights', icon: 'bar-chart', getComponent: storeHomeScreens.B2BInsightsList },
  { name: 'Chat', icon: 'chatbubbles', getComponent: chatScreens.ChatFriendsList },
];

export const B2BTabNavigation = () => <AppTypeTabNavigator tabs={tabs} />;

export function B2BHome() {
  useEffect(() => {
    enterPortal();
  }, []);
  return <TileMenuHome title="Distributor Management" sections={homeSections} />;
}

/** "Product Info" needs a portal and a store before the shop was ever opened. */
async function enterPortal() {
  // On a slow line the user is in the shop before any response.
  await resumeStore();
  const portalGuid = dataOr(await lookUpPortal(), '');
  if (!portalGuid) return;
  const stores = await loadStores(portalGuid);
  if (!isSuccess(stores) && stores.cause === 'lost') toast(stores.StatusMessage);
  else if (dataOr(stores, []).length === 0) toast(noStoresMessage);
}
