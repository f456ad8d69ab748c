/*
 * Shows a poster in a box of fixed height, or nothing when it has no address or its type is
 * neither of the two known ones.
 */
import { StyleSheet, View } from 'react-native';
import { colors, radius } from '@/core/theme';
import { Picture } from '@/core/widgets/Picture';
import { WebPage } from '@/platform/webPage';

/** The company's poster: a picture (1) or a web page (2). */
export function Poster({ type, url }: { type?: number; url?: string }) {
  // Checked before the type, so an empty address never reaches the picture or the web page.
  if (!url) return null;
  if (type === 1) return <Picture uri={url} style={styles.picture} fit="contain" label="Poster" />;
  if (type !== 2) return null;
  return (
    <View style={styles.page}>
      <WebPage uri={url} />
    </View>
  );
}

/**
 * Clipping is needed for the web page, whose corners would otherwise cover the rounded ones.
 */
const styles = StyleSheet.create({
  picture: { width: '100%', height: 150, borderRadius: radius.card, backgroundColor: 'transparent' },
  page: { height: 200, overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.card },
});
