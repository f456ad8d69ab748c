import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { openByName } from '@/core/navigation/navigation';
import { colors, radius, space } from '@/core/theme';
import { Icon, type IconProps } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

/** A dotted frame, for a brand-coloured background. */
export const InventoryBox = ({ children }: { children: ReactNode }) => <View style={styles.box}>{children}</View>;

export type BoxTile = { label: string; icon: Pick<IconProps, 'name' | 'family'> };

/** A row of icon buttons in the box. */
export function BoxTiles<Tile extends BoxTile>({
  tiles,
  onPress,
}: {
  tiles: readonly Tile[];
  onPress: (tile: Tile) => void;
}) {
  return (
    <View style={styles.tiles}>
      {tiles.map((tile) => (
        <Touchable key={tile.label} aria-label={tile.label} onPress={() => onPress(tile)} style={styles.tile}>
          <Icon {...tile.icon} size={28} color={colors.onBrand} />
          <Text variant="caption" tone="onBrand" center>
            {tile.label}
          </Text>
        </Touchable>
      ))}
    </View>
  );
}

/** None of these screens exists yet. */
const locations = [
  { label: '10 Stores', icon: { name: 'storefront-outline' }, screen: 'ListsPage' },
  {
    label: '2 Warehouses',
    icon: { name: 'bank-outline', family: 'MaterialCommunityIcons' },
    screen: 'ListsPageWithoutImage',
  },
  { label: '10 Jobworkers', icon: { name: 'build-outline' }, screen: 'StoresReportsList' },
];

/** The box of the insights pages: lines of counts, across a fixed set of locations. */
export function InventorySummary({ title, lines }: { title: string; lines: readonly string[] }) {
  return (
    <InventoryBox>
      <Touchable role="none" accessible={false} tabIndex={-1} style={styles.summary}>
        <Text role="heading" variant="title" tone="onBrand" strong center>
          {title}
        </Text>
        {lines.map((line) => (
          <Text key={line} variant="caption" tone="onBrandSoft" center>
            {line}
          </Text>
        ))}
        <Text variant="title" tone="onBrand" strong center style={styles.across}>
          ACROSS
        </Text>
      </Touchable>
      <BoxTiles tiles={locations} onPress={({ screen }) => openByName(screen, {})} />
    </InventoryBox>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: space(2),
    padding: space(3),
    borderWidth: 1,
    borderStyle: 'dotted',
    borderColor: colors.onBrandSoft,
    borderRadius: radius.card,
  },
  summary: { gap: space(1) },
  across: { marginTop: space(2) },
  tiles: { flexDirection: 'row', gap: space(2) },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: space(1),
    paddingVertical: space(3),
    paddingHorizontal: space(1),
    borderRadius: radius.control,
    backgroundColor: colors.onBrandWash,
  },
});
