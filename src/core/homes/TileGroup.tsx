import { Pressable, StyleSheet, Text, View } from 'react-native';
import { openByName, type ScreenName } from '@/core/navigation/navigation';
import { colors, FontSize, radius, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { CountBadge } from '@/core/widgets/CountBadge';
import { Icon } from '@/core/widgets/Icon';

export type HomeTile = {
  name: string;
  icon: string;
  /** '' for a tile that opens nothing yet. */
  navigateTo: ScreenName | '';
  params?: object;
  /** A number over the icon, such as what waits there. */
  count?: number;
};

export type TileSection = { title: string; tiles: readonly HomeTile[]; columns?: number };

/** A card of tiles, each the way to a screen. */
export function TileGroup({ title, tiles, columns = 4 }: TileSection) {
  return (
    <Card title={title}>
      <View style={styles.tiles}>
        {tiles.map((tile, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a tile is its place
          <Tile key={place} tile={tile} width={`${100 / columns}%`} />
        ))}
      </View>
    </Card>
  );
}

function Tile({ tile: { name, icon, navigateTo, params, count }, width }: { tile: HomeTile; width: `${number}%` }) {
  return (
    <Pressable
      role="button"
      aria-label={count ? `${name}, ${count}` : name}
      onPress={() => openByName(navigateTo, params)}
      style={({ pressed }) => [styles.tile, { width }, pressed && styles.pressed]}
    >
      <View style={styles.picture}>
        <Icon name={icon} size={24} color={colors.brand} />
      </View>
      {count ? <CountBadge count={count} /> : null}
      <Text style={styles.name} maxFontSizeMultiplier={1.3}>
        {name}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space(3), marginHorizontal: -space(3) },
  tile: { alignItems: 'center', gap: space(1), paddingHorizontal: 2, paddingVertical: space(1) },
  pressed: { opacity: 0.5 },
  picture: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    backgroundColor: colors.brandSoft,
  },
  name: { color: colors.text, fontSize: FontSize.s, textAlign: 'center' },
});
