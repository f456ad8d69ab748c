import { type ComponentType, useEffect, useState } from 'react';
import { get } from '@/core/backend/requests';
import { listUnder } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { ScreenBody } from '@/core/frame/Screen';
import { noDataMessage } from '@/core/lists/listState';
import type { ScreenProps } from '@/core/navigation/navigation';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { loadPortalSettings, lookUpPortal, useB2BVariables } from '@/product/public';
import { Header } from '../../portal/Header';
import { useBagCount } from '../../portal/useBagCount';
import { topMenuEntry, type WidgetColumn, type WidgetRow, widgetRow } from '../menu';
import { BannerCarousel } from './BannerCarousel';
import { getCompanyCurrencySymbol } from './currency';
import { TopCategories } from './TopCategories';
import { UnderTopMenu } from './UnderTopMenu';

const loadMenu = (portalGuid: string) =>
  get('get_top_widget_menu_by_app_type', portalGuid, listUnder('top_menu', topMenuEntry));

const loadWidgets = (portalGuid: string) =>
  get('get_ecom_home_page_data_for_app', portalGuid, listUnder('widget_rows', widgetRow));

/** The front of the shop. It looks the portal up itself, so any app type can show it. */
export function EcomHome({ route }: ScreenProps<'EcomHome'>) {
  useEffect(() => {
    getCompanyCurrencySymbol();
  }, []);
  const lookup = useRequest(lookUpPortal, undefined, { reloadOn: ['return'] });
  const portalGuid = useB2BVariables((b2b) => b2b.portalGuid);
  // These four go out after every lookup, whatever its outcome.
  const afterLookup = { enabled: !lookup.isLoading };
  useRequest(loadPortalSettings, portalGuid, afterLookup);
  const menu = useRequest(loadMenu, portalGuid, { ...afterLookup, reloadOn: ['return'] });
  const widgets = useRequest(loadWidgets, portalGuid, { ...afterLookup, reloadOn: ['return'] });
  const bagCount = useBagCount(afterLookup);

  const [headerKey, setHeaderKey] = useState(0);
  function retry() {
    // Reloading all three clears their errors, which would otherwise show again as soon as the lookup ends.
    for (const request of [lookup, menu, widgets]) request.reload();
    // A new header loads the stores again.
    setHeaderKey(headerKey + 1);
  }

  const isLoading = lookup.isLoading || menu.isLoading || widgets.isLoading;
  const error = lookup.message || menu.message || widgets.message;

  return (
    <ScreenBody
      header={<Header key={headerKey} cartCount={bagCount} showSearch showBackBtn={route.params?.showBackBtn} />}
    >
      {menu.data?.length || widgets.data?.length ? (
        <UnderTopMenu menu={menu.data ?? []}>
          {widgets.data?.map((row, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: rows have no id
            <Widget key={index} row={row} />
          ))}
        </UnderTopMenu>
      ) : isLoading || error ? (
        <LoadingOrError message={isLoading ? '' : error} onRetry={retry} />
      ) : (
        <Message icon="storefront-outline" text={noDataMessage} />
      )}
    </ScreenBody>
  );
}

const widgetsByType: Record<number, ComponentType<{ columns: WidgetColumn[] }>> = {
  1: BannerCarousel,
  2: TopCategories,
};

function Widget({ row: { row_type, widget_columns } }: { row: WidgetRow }) {
  const Component = widgetsByType[row_type];
  return Component && widget_columns.length > 0 ? <Component columns={widget_columns} /> : null;
}
