import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '@/core/theme';
import { WebPage, type WebPageHandle } from '@/platform/webPage';
import { afterLoadScript, type ElementCode } from './pageCodes';

interface LinkedPageProps {
  address: string;
  /** Written into the page when it next finishes loading. */
  codes: readonly ElementCode[];
  onMessage: (text: string) => void;
}

/** An outside page. It may be of any origin, so it gets nothing but the codes that the user scans for it. */
export function LinkedPage({ address, codes, onMessage }: LinkedPageProps) {
  const view = useRef<WebPageHandle>(null);
  return (
    <WebPage
      ref={view}
      uri={address}
      sandboxed={false}
      onMessage={onMessage}
      onLoad={() => view.current?.run(afterLoadScript(codes))}
      style={styles.page}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.card } });
