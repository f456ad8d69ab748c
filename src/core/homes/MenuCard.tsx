import { StyleSheet, View } from 'react-native';
import { colors, divider, radius, shadow } from '@/core/theme';
import { MenuRow, type MenuRowProps } from './MenuRow';

/** The rows of a menu on one card, divided by thin lines. */
export function MenuCard({ rows }: { rows: readonly MenuRowProps[] }) {
  return (
    <View style={styles.card}>
      {rows.map((row, index) => (
        <View key={row.title} style={index > 0 && styles.ruled}>
          <MenuRow {...row} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.card, ...shadow },
  ruled: divider.top,
});
