import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, radius } from '@/core/theme';
import { Picture } from '@/core/widgets/Picture';
import { WebPage } from '@/platform/webView/webPage';

/** The company's poster: a picture (1) or a web page (2). */
export function Poster({ type, url }: { type?: number; url?: string }) {
  const [ratio, setRatio] = useState<number>();
  if (!url) return null;
  if (type === 1) {
    // On a narrow phone a wide picture needs less than the full height.
    const shape = ratio ? { aspectRatio: ratio } : { height: pictureHeight };
    return <Picture uri={url} onShape={setRatio} style={[styles.picture, shape]} fit="contain" label="Poster" />;
  }
  if (type !== 2) return null;
  return (
    <View style={styles.page}>
      <WebPage uri={url} />
    </View>
  );
}

const pictureHeight = 150;

const styles = StyleSheet.create({
  picture: { width: '100%', maxHeight: pictureHeight, borderRadius: radius.card, backgroundColor: 'transparent' },
  page: { height: 200, overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.card },
});
