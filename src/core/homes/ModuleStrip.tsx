import { StackActions } from '@react-navigation/native';
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { type ModuleRow, modulesData } from '@/core/constants/modules';
import { openByName } from '@/core/navigation/navigation';
import { SetGlobalVariables, useModuleVariables } from '@/core/session/variables';
import { colors } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';

export interface ModuleStripProps {
  navigation: { dispatch(action: ReturnType<typeof StackActions.replace>): void };
}

/** The modules side by side. A module takes the dashboard's place; any other row opens on top of it. */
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
  const ink = selected ? strong : faint;
  return (
    <Pressable
      role="button"
      aria-label={row.isNew ? `${row.label}, new` : row.label}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.tile, { width }, pressed && styles.pressed]}
    >
      <View style={[styles.circle, selected && styles.selected]}>
        <Icon name={row.iconName} family={row.iconFamily} size={20} color={selected ? colors.brand : faint} />
      </View>
      <Text style={[styles.label, { color: ink }]} numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {row.label}
      </Text>
      {row.isNew ? (
        <Text style={styles.isNew} allowFontScaling={false}>
          NEW
        </Text>
      ) : null}
    </Pressable>
  );
}

const strong = 'rgba(255,255,255,0.9)';
const faint = 'rgba(255,255,255,0.5)';

const styles = StyleSheet.create({
  band: { flexGrow: 0, flexShrink: 0, backgroundColor: colors.brand },
  tile: { height: '100%', alignItems: 'center', justifyContent: 'center', gap: 2, paddingHorizontal: 2 },
  pressed: { opacity: 0.6 },
  circle: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: 'rgba(255,255,255,0.2)',
  },
  selected: { backgroundColor: strong },
  label: { fontSize: 12, fontWeight: 'bold' },
  isNew: {
    position: 'absolute',
    top: 2,
    right: 4,
    overflow: 'hidden',
    paddingHorizontal: 3,
    borderRadius: 3,
    backgroundColor: '#ff0000',
    color: '#ffffff',
    fontSize: 8,
    fontWeight: 'bold',
  },
});
