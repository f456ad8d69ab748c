import { ScrollView, StyleSheet, View } from 'react-native';
import { MainHomeHeader } from '@/core/homes/MainHomeHeader';
import { openTile } from '@/core/homes/TileGroup';
import { UserBand } from '@/core/homes/TileMenuHome';
import type { ScreenProps } from '@/core/navigation/navigation';
import { colors, space } from '@/core/theme';
import { Button } from '@/core/widgets/Button';
import { documentTiles } from './tiles';

/** A plainer start screen: the home's tiles as a column of buttons. */
export function WMSDashboard({ navigation }: ScreenProps<'WMSDashboard'>) {
  return (
    <View style={styles.page}>
      <MainHomeHeader navigation={navigation} />
      <UserBand />
      <ScrollView contentContainerStyle={styles.buttons}>
        {documentTiles.map((tile) => (
          <Button key={tile.name} title={tile.name} icon="home-outline" onPress={() => openTile(tile)} />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  buttons: { width: '75%', alignSelf: 'center', gap: space(3), paddingVertical: space(6) },
});
