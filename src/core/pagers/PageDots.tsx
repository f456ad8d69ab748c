import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';

/** Which page of a pager shows. Renders nothing for a single page. */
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
  dots: { alignSelf: 'center', flexDirection: 'row', gap: space(2) },
  dot: { width: space(2), height: space(2), borderRadius: space(1), backgroundColor: colors.border, opacity: 0.5 },
  current: { backgroundColor: colors.text, opacity: 1 },
  onBrand: { backgroundColor: colors.onBrand },
});
