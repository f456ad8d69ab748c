import { useState } from 'react';
import { openingFilter } from '@/core/filters/filters';
import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { useFilteredList } from '@/core/lists/useFilteredList';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { Chevron } from '@/core/widgets/Icon';
import { openingOf } from '@/wms/public';
import { allClients, clientTabs } from './clients';

/** The company's partners: all of them, the distributors or the dealers. */
export function FieldSalesClientList({ route }: ScreenProps<'FieldSalesClientList'>) {
  const [tab, setTab] = useState(allClients);
  // No request takes the filter, so it has no chips that would claim otherwise.
  const list = useFilteredList(
    { screen: 'WMSVoucherListFilter', opening: () => openingFilter(openingOf(route.params ?? {})) },
    tab.load,
  );

  const showTab = (chosen: number) => {
    setTab(clientTabs.find(({ id }) => id === chosen) ?? allClients);
    list.reload();
  };

  return (
    <ListScreen
      title="Clients"
      note={list.filter === list.opening ? undefined : "The filter doesn't narrow this list."}
      list={list}
      add={{ title: 'Add a New Client', onPress: () => go('FieldSalesClientAdd') }}
      tabs={{ options: clientTabs, value: tab.id, onChange: showTab }}
      renderRow={(card) => <RecordRow {...card} fullTitle icon="business-outline" right={<Chevron />} />}
    />
  );
}
