import { StackActions } from '@react-navigation/native';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { type ModuleRow, modulesData } from '@/core/constants/modules';
import { openByName } from '@/core/navigation/navigation';
import { SetGlobalVariables, useModuleVariables } from '@/core/session/variables';
import { colors, space } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

export interface ModuleStripProps {
  navigation: { dispatch(action: ReturnType<typeof StackActions.replace>): void };
}

/** The modules side by side. A module replaces the dashboard; any other row opens on top of it. */
export function ModuleStrip({ navigation }: ModuleStripProps) {
  const selected = useModuleVariables((vars) => vars.selectedModuleObject.label);
  const { width, height } = useWindowDimensions();

  const open = (row: ModuleRow) => {
    const { module, navigateTo = '', link } = row;
    if (module) {
      SetGlobalVariables({ selectedModuleObject: row });
      navigation.dispatch(StackActions.replace(navigateTo));
    } else {
      openByName(navigateTo, { link });
    }
  };

  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={[styles.band, { height: Math.max(height / 12, 60) }]}
    >
      {modulesData.data.map((row) => (
        <Tile
          key={row.row_id}
          row={row}
          width={width / 5}
          selected={row.label === selected}
          onPress={() => open(row)}
        />
      ))}
    </ScrollView>
  );
}

interface TileProps {
  row: ModuleRow;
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
        <Icon name={row.iconName} family={row.iconFamily} size={20} color={selected ? colors.brand : colors.onBrand} />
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
