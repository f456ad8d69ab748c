import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

type ModuleTile = { label: string; iconFamily: string; iconName: string; isNew?: boolean };

interface ModuleBarProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string | number;
  isSelected: (row: Row) => boolean;
  onPress: (row: Row) => void;
}

const iconFamilies = ['FontAwesome', 'Feather', 'Ionicons'];

/** A brand-coloured band of modules, five across, that scrolls sideways. */
export function ModuleBar<Row extends ModuleTile>({ rows, keyOf, isSelected, onPress }: ModuleBarProps<Row>) {
  const { width, height } = useWindowDimensions();
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      style={[styles.band, { height: Math.max(height / 12, 60) }]}
    >
      {rows.map((row) => (
        <Tile key={keyOf(row)} row={row} width={width / 5} selected={isSelected(row)} onPress={() => onPress(row)} />
      ))}
    </ScrollView>
  );
}

interface TileProps {
  row: ModuleTile;
  width: number;
  selected: boolean;
  onPress: () => void;
}

function Tile({ row, width, selected, onPress }: TileProps) {
  return (
    <Touchable
      role="tab"
      aria-label={row.isNew ? `${row.label}, new` : row.label}
      aria-selected={selected}
      onPress={onPress}
      style={[styles.tile, { width }]}
    >
      <View style={[styles.circle, selected && styles.selected]}>
        {iconFamilies.includes(row.iconFamily) && (
          <Icon
            name={row.iconName}
            family={row.iconFamily}
            size={20}
            color={selected ? colors.brand : colors.onBrand}
          />
        )}
      </View>
      <Text
        variant="caption"
        tone={selected ? 'onBrand' : 'onBrandSoft'}
        strong={selected}
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
      >
        {row.label}
      </Text>
      {row.isNew ? (
        <Text variant="caption" tone="onBrand" strong style={styles.isNew} allowFontScaling={false}>
          NEW
        </Text>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  band: { flexGrow: 0, flexShrink: 0, backgroundColor: colors.brand },
  tile: { height: '100%', alignItems: 'center', justifyContent: 'center', gap: 2, paddingHorizontal: space(1) },
  circle: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: colors.brandRaised,
  },
  selected: { backgroundColor: colors.onBrand },
  isNew: {
    position: 'absolute',
    top: 0,
    right: 0,
    overflow: 'hidden',
    paddingHorizontal: 3,
    borderRadius: 3,
    backgroundColor: colors.danger,
  },
});
