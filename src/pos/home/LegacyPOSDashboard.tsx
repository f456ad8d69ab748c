import { ScrollView, StyleSheet, View } from 'react-native';
import { KpiPages, loadKpiCards } from '@/bpm/home/public';
import { useRequest } from '@/core/backend/useRequest';
import { ScreenBody } from '@/core/frame/Screen';
import { GreetingBand } from '@/core/homes/GreetingBand';
import type { MainHomeHeaderProps } from '@/core/homes/MainHomeHeader';
import { TileGrid } from '@/core/homes/TileGroup';
import { LoadingModal } from '@/core/modals/LoadingModal';
import { go } from '@/core/navigation/navigation';
import { colors, radius, space, touch } from '@/core/theme';
import { getGreetingTimeF } from '@/core/values/dates';
import { useClock } from '@/core/values/useClock';
import { Card } from '@/core/widgets/Card';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { usePOSVariables } from '../variables';
import { LegacyPOSHeader } from './LegacyPOSHeader';
import { legacyTiles, type PersonRole, personCaption } from './legacyDashboard';

/** The former home of the point of sale. */
export function LegacyPOSDashboard({ navigation }: Pick<MainHomeHeaderProps, 'navigation'>) {
  const kpis = useRequest(loadKpiCards, undefined, { reloadOn: ['return'] });
  return (
    <ScreenBody header={<LegacyPOSHeader navigation={navigation} />}>
      <Greeting />
      <ScrollView>
        <Card style={styles.tiles}>
          <TileGrid tiles={legacyTiles} columns={3} />
        </Card>
        <KpiPages cards={kpis.data?.data ?? []} />
      </ScrollView>
      <LoadingModal modalVisible={kpis.isLoading} goBackHandlerBack={() => {}} />
    </ScreenBody>
  );
}

function Greeting() {
  const userName = usePOSVariables((pos) => pos.POSTerminalUserData.the_user_name);
  const dashboardName = usePOSVariables((pos) => pos.sidebarDynamicDashboard.name);
  const greeting = useClock(getGreetingTimeF);
  return (
    <GreetingBand title={userName ? `${greeting}, ${userName}` : greeting} caption={dashboardName}>
      <View style={styles.people}>
        <PersonButton flag="customer" />
        <PersonButton flag="salesPerson" />
      </View>
    </GreetingBand>
  );
}

function PersonButton({ flag }: { flag: PersonRole }) {
  const person = usePOSVariables((pos) => (flag === 'customer' ? pos.POSCustomerData : pos.POSSalesPersonData));
  return (
    <Touchable onPress={() => go('POSIntelligentSearch', { flag })} style={styles.person}>
      <Text variant="caption" tone="onBrand" center numberOfLines={2}>
        {personCaption(flag, person)}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  people: { flexDirection: 'row', gap: space(2), marginTop: space(2) },
  person: {
    flex: 1,
    minHeight: touch.min,
    justifyContent: 'center',
    paddingHorizontal: space(2),
    borderRadius: radius.control,
    backgroundColor: colors.onBrandWash,
  },
  tiles: { margin: space(4), marginBottom: 0 },
});
