import { StyleSheet, View } from 'react-native';
import { colors, radius, shadow, space } from '@/core/theme';
import { MenuRow } from '@/core/widgets/MenuRow';

export type MenuCardRow = { label: string; icon?: string; onPress: () => void };

/** Rows on a card, divided by thin lines. */
export function MenuCard({ rows }: { rows: readonly MenuCardRow[] }) {
  return (
    <View style={styles.card}>
      {rows.map(({ label, icon = 'settings-outline', onPress }, place) => (
        <View key={label} style={place > 0 && styles.ruled}>
          <MenuRow icon={icon} title={label} onPress={onPress} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingVertical: space(1),
    borderRadius: radius.card,
    backgroundColor: colors.card,
    overflow: 'hidden',
    ...shadow,
  },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
});
