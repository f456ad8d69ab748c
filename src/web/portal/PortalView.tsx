import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useFocus } from '@/core/focus/useFocus';
import { isPortalPage, type Portal, portalMessage, portalOf, readPortal } from '@/core/session/portal';
import { colors } from '@/core/theme';
import { WebPage, type WebPageHandle } from '@/platform/webView/webPage';
import { WebError } from '../WebError';
import type { PageBridgeMessage } from './messages';

export type PortalPage = {
  portal: Portal;
  view: RefObject<WebPageHandle | null>;
  /** Dropped unless a portal page is showing by then. */
  send(message: object): void;
};

/** Reads the portal's addresses at every focus; they are empty until then. Pass the result to `PortalView`. */
export function usePortalPage(): PortalPage {
  const [portal, setPortal] = useState(() => portalOf('', ''));
  const view = useRef<WebPageHandle>(null);
  useFocus(() => readPortal().then(setPortal));
  // A layout effect, because the web view is gone by the time a passive effect is cleaned up.
  useLayoutEffect(() => () => view.current?.clear(), []);
  return { portal, view, send: (message) => view.current?.postMessage(message, portal.origins) };
}

interface PortalViewProps {
  page: PortalPage;
  address: string;
  /** Called only for JSON objects that the portal's own pages post. */
  onMessage: (message: PageBridgeMessage) => void;
  onLoad?: (address: string) => void;
  /** Lets the portal's pages request the position themselves. */
  geolocation?: boolean;
  fromAuth?: boolean;
}

/** A web view on the tenant's portal. It may navigate anywhere, but only the portal's pages reach the app. */
export function PortalView({
  page: { portal, view },
  address,
  onMessage,
  onLoad,
  geolocation,
  fromAuth,
}: PortalViewProps) {
  const [failed, setFailed] = useState<string>();
  const [shown, setShown] = useState<string>();

  if (failed !== undefined && failed !== address) setFailed(undefined);
  if (!address) return null;
  if (failed === address) return <WebError fromAuth={fromAuth} onRetry={() => setFailed(undefined)} />;
  return (
    <WebPage
      ref={view}
      uri={address}
      sandboxed={false}
      geolocation={geolocation && isPortalPage(portal, shown ?? address)}
      onMessage={(text, sender) => {
        const message = portalMessage(portal, text, sender);
        if (message) onMessage(message);
      }}
      onNavigate={(next) => setShown(next.address)}
      onLoad={onLoad}
      onError={() => setFailed(address)}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.card } });
