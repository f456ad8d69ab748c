import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SalesByPeriod } from '@/bpm/home/public';
import { useFocus } from '@/core/focus/useFocus';
import { ScreenBody } from '@/core/frame/Screen';
import { MainHomeHeader } from '@/core/homes/MainHomeHeader';
import { type HomeTile, openTile, TileGrid } from '@/core/homes/TileGroup';
import { BottomSheet } from '@/core/modals/BottomSheet';
import type { ScreenProps } from '@/core/navigation/navigation';
import { StrayCodes } from '@/core/scanning/StrayCodes';
import { useTenant } from '@/core/session/useTenant';
import { colors, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Logo } from '@/core/widgets/Logo';
import { CustomerRow, SalesPersonRow } from '../people/PeopleRows';
import { pickCustomer } from '../people/people';
import { SelectionRow } from '../people/SelectionRow';
import { type SheetMode, StoreTerminalSheet } from '../setup/StoreTerminalSheet';
import { checkTill, resumeTill } from '../setup/till';
import { usePOSVariables } from '../variables';
import { customersTile, moreOptions, moreTile, options } from './menus';

type Props = Pick<ScreenProps<'POSHome'>, 'navigation'>;

/** Where a sale starts: who sells to whom at which till, and the sales so far. */
export function POSHome({ navigation }: Props) {
  useFocus(resumeTill);

  return (
    <>
      <StrayCodes />
      <ScreenBody header={<MainHomeHeader navigation={navigation} showBell={false} />} scroll>
        <LogoBand />
        <Selections />
        <Options navigation={navigation} />
        <SalesByPeriod />
      </ScreenBody>
    </>
  );
}

function LogoBand() {
  const { logo } = useTenant();
  const height = useWindowDimensions().height / 10;
  return (
    <View style={styles.band}>
      <View style={{ height }}>
        <Logo uri={logo} style={styles.logo} />
      </View>
    </View>
  );
}

function Selections() {
  const store = usePOSVariables((pos) => pos.POSStoreData.code);
  const terminal = usePOSVariables((pos) => pos.POSTerminalData.code);
  const [sheet, setSheet] = useState<SheetMode>();
  return (
    <Card style={styles.selections}>
      <SelectionRow subject="Store" icon="business-outline" value={store} onPress={() => setSheet('store')} />
      <SelectionRow subject="Terminal" icon="desktop-outline" value={terminal} onPress={() => setSheet('terminal')} />
      <SalesPersonRow />
      <CustomerRow />
      <StoreTerminalSheet mode={sheet} height={1 / 2} onClose={() => setSheet(undefined)} />
    </Card>
  );
}

function Options({ navigation }: Props) {
  const [showsMore, setShowsMore] = useState(false);

  const onOption = (tile: HomeTile) => {
    if (!checkTill()) return;
    if (tile === moreTile) setShowsMore(true);
    else openTile(tile);
  };

  const onMoreOption = (tile: HomeTile) => {
    setShowsMore(false);
    if (tile === customersTile) pickCustomer(navigation);
    else openTile(tile);
  };

  return (
    <Card style={styles.options}>
      <TileGrid tiles={options} onPress={onOption} />
      <BottomSheet visible={showsMore} title="More Options" onClose={() => setShowsMore(false)}>
        <TileGrid tiles={moreOptions} onPress={onMoreOption} />
      </BottomSheet>
    </Card>
  );
}

const overlap = space(10);

const styles = StyleSheet.create({
  /** Reaches over the page's padding to join the header, and under the first card. */
  band: {
    margin: -space(4),
    marginBottom: -overlap - space(3),
    paddingBottom: overlap + space(4),
    backgroundColor: colors.brand,
  },
  logo: { flex: 1, marginHorizontal: '25%' },
  selections: { gap: 0, paddingHorizontal: 0, paddingVertical: space(1) },
  options: { gap: 0, paddingVertical: space(3) },
});
