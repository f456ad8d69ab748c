import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isFrom, originsOf } from '@/core/session/portal';
import { colors } from '@/core/theme';
import { onlyOn } from '@/platform/webView/pageText';
import { WebPage, type WebPageHandle } from '@/platform/webView/webPage';
import { afterLoadScript, type ElementCode } from './pageCodes';

interface LinkedPageProps {
  address: string;
  /** Written into the page when it next finishes loading. */
  codes: readonly ElementCode[];
  onMessage: (text: string) => void;
}

/** An outside site. It may navigate anywhere, but only its own pages can request codes and receive them. */
export function LinkedPage({ address, codes, onMessage }: LinkedPageProps) {
  const view = useRef<WebPageHandle>(null);
  // The server may redirect it, such as to its host with "www.".
  const [landing, setLanding] = useState('');
  const site = originsOf(address, landing);
  return (
    <WebPage
      ref={view}
      uri={address}
      sandboxed={false}
      onOpened={setLanding}
      onMessage={(text, sender) => isFrom(site, sender) && onMessage(text)}
      onLoad={() => view.current?.run(onlyOn(site, afterLoadScript(codes)))}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.card } });
