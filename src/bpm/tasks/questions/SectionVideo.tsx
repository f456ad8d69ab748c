import { StyleSheet, View } from 'react-native';
import { radius } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { isWebAddress } from '@/platform/links';
import { escapeMarkup } from '@/platform/webView/pageText';
import { WebPage } from '@/platform/webView/webPage';

/** The video of a section: a page of its own for YouTube, a player for files. */
export function SectionVideo({ url }: { url: string }) {
  if (!isWebAddress(url)) return <Text tone="soft">This video can't be shown.</Text>;
  const source = url.includes('youtube') ? { uri: url } : { html: playerPage(url) };
  return (
    <View style={styles.box}>
      <WebPage {...source} player />
    </View>
  );
}

const playerPage = (url: string) => `<!DOCTYPE html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>html, body, video { width: 100%; height: 100%; margin: 0; background: #000 }</style>
<video src="${escapeMarkup(url)}" controls autoplay playsinline></video>`;

const styles = StyleSheet.create({
  box: { height: 200, overflow: 'hidden', borderRadius: radius.card },
});
