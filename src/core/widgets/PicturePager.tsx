import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Picture } from './Picture';

/** Whole pictures, one per page, with page dots. An empty address shows the placeholder. */
export function PicturePager({ uris, height }: { uris: readonly (string | null)[]; height: number }) {
  const [width, setWidth] = useState(0);
  const [page, setPage] = useState(0);
  const pages = uris.map((uri, index) => ({ uri, index }));

  return (
    <View style={[styles.frame, { height }]} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        horizontal
        pagingEnabled
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {pages.map(({ uri, index }) => (
          <Picture
            key={index}
            uri={uri}
            fit="contain"
            label={`Picture ${index + 1} of ${pages.length}`}
            style={[styles.picture, { width, height }]}
          />
        ))}
      </ScrollView>
      <View style={styles.overlay}>
        <PageDots count={pages.length} current={page} />
      </View>
    </View>
  );
}

/** Renders nothing for a single page. */
export function PageDots({ count, current, onBrand }: { count: number; current: number; onBrand?: boolean }) {
  if (count < 2) return null;
  return (
    <View style={styles.dots}>
      {[...Array(count).keys()].map((page) => (
        <View key={page} style={[styles.dot, page === current && styles.current, onBrand && styles.onBrand]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.card },
  picture: { borderRadius: 0, backgroundColor: 'transparent' },
  overlay: { position: 'absolute', bottom: space(3), alignSelf: 'center' },
  dots: { alignSelf: 'center', flexDirection: 'row', gap: space(2) },
  dot: { width: space(2), height: space(2), borderRadius: space(1), backgroundColor: colors.border, opacity: 0.5 },
  current: { backgroundColor: colors.text, opacity: 1 },
  onBrand: { backgroundColor: colors.onBrand },
});
