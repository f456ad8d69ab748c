import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFocus } from '@/core/focus/useFocus';
import { TileMenuHome } from '@/core/homes/TileMenuHome';
import { useUser } from '@/core/session/session';
import { colors, radius, space, touch } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { type SheetMode, StoreTerminalSheet } from '../setup/StoreTerminalSheet';
import { resumeTill } from '../setup/till';
import { usePOSVariables } from '../variables';
import { homeSections } from './menus';

/** The tile home, with the till's store and terminal in its footer. */
export function POSHomeNew() {
  useFocus(resumeTill);
  return <TileMenuHome title="Point of sale" sections={homeSections} footer={<TillBand />} />;
}

function TillBand() {
  const userName = useUser().UserName;
  const store = usePOSVariables((pos) => pos.POSStoreData.code);
  const terminal = usePOSVariables((pos) => pos.POSTerminalData.code);
  const [sheet, setSheet] = useState<SheetMode>();
  return (
    <View style={styles.band}>
      <Text tone="onBrand" strong numberOfLines={1}>
        {userName}
      </Text>
      <View style={styles.choices}>
        <Choice label="@Store:  " value={store || 'Select Store'} onPress={() => setSheet('store')} />
        <Choice label="@Terminal: " value={terminal || 'Select Terminal'} onPress={() => setSheet('terminal')} />
      </View>
      <StoreTerminalSheet mode={sheet} height={3 / 4} onClose={() => setSheet(undefined)} />
    </View>
  );
}

function Choice({ label, value, onPress }: { label: string; value: string; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={styles.choice}>
      <Text variant="caption" tone="onBrandSoft" numberOfLines={2}>
        {label}
        <Text variant="inherit" tone="onBrand" strong>
          {value}
        </Text>
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  band: { gap: space(1), paddingHorizontal: space(4), paddingVertical: space(2), backgroundColor: colors.brand },
  choices: { flexDirection: 'row', gap: space(2) },
  choice: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: touch.min,
    justifyContent: 'center',
    paddingHorizontal: space(3),
    borderRadius: radius.control,
    backgroundColor: colors.onBrandWash,
  },
});
