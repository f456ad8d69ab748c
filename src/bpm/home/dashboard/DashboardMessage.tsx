import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import type { ScreenProps } from '@/core/navigation/navigation';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Picture } from '@/core/widgets/Picture';
import { PdfPages } from '@/platform/files/pdfPages';
import { styledHtml } from '@/platform/webView/styledHtml';
import { WebPage } from '@/platform/webView/webPage';
import { kindOfMessage } from './MessageCard';
import { type MessageContent, messageContent } from './messageContent';

/** One announcement, news item or message, full screen. */
export function DashboardMessage({ route: { params } }: ScreenProps<'BPMDashboardMessages'>) {
  const [failed, setFailed] = useState(false);
  return (
    <Screen title={kindOfMessage(params.dataRow)}>
      {failed ? (
        <LoadingOrError message="This can't be shown right now." onRetry={() => setFailed(false)} />
      ) : (
        <Content {...messageContent(params)} onError={() => setFailed(true)} />
      )}
    </Screen>
  );
}

/** Messages are untrusted content: their pages run sandboxed, without the app's session or files. */
function Content({ as, source, onError }: MessageContent & { onError: () => void }) {
  switch (as) {
    case 'html':
      return <WebPage html={styledHtml(source)} scaleToFit={false} />;
    case 'page':
      return <WebPage uri={source} onError={onError} />;
    case 'picture':
      return <Picture uri={source} style={styles.picture} fit="contain" label="Picture" />;
    case 'pdf':
      return <PdfPages uri={source} onError={onError} />;
    default:
      return null;
  }
}

const styles = StyleSheet.create({
  picture: { flex: 1, width: '100%', height: 'auto', borderRadius: 0, backgroundColor: 'transparent' },
});
