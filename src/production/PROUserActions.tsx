import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PickRow } from '@/core/forms/FormRows';
import { RadioRow } from '@/core/forms/RadioRow';
import { ScreenBody } from '@/core/frame/Screen';
import { useTopBarHeight } from '@/core/frame/TopBar';
import { type AppTab, AppTypeTabNavigator } from '@/core/homes/AppTypeTabNavigator';
import { MainHomeHeader } from '@/core/homes/MainHomeHeader';
import { type HomeTile, TileGroup } from '@/core/homes/TileGroup';
import { UserBand } from '@/core/homes/TileMenuHome';
import { pick } from '@/core/navigation/pick';
import { SetPROGlobalVarsPROOrderData } from '@/core/session/persistence';
import { colors } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { levels, orderPatch, processPatch, skuPatch, updateContext, useOrderContext } from './orderContext';
import type { Order, OrderItem, RoutingProcess } from './picker';

const actions: HomeTile[] = [
  { name: 'QC Task', icon: 'shield-checkmark-outline', navigateTo: 'PROQCTaskAdd' },
  { name: 'Process Session', icon: 'git-network-outline', navigateTo: 'PROProcessSession' },
  { name: 'User Session', icon: 'person-outline', navigateTo: 'PROUserSession' },
  { name: 'Machine Session', icon: 'cog-outline', navigateTo: 'PROMachineSession' },
];

/** The home of production: the operator sets what to book on, then opens an action. */
export function PROUserActions() {
  const navigation = useNavigation();
  const top = useTopBarHeight();
  useEffect(() => {
    void SetPROGlobalVarsPROOrderData();
  }, []);

  return (
    <ScreenBody
      scroll
      header={
        <View style={[styles.header, { paddingTop: top }]}>
          <MainHomeHeader navigation={navigation} />
          <UserBand />
        </View>
      }
    >
      <ContextCard />
      <TileGroup title="Actions" tiles={actions} />
    </ScreenBody>
  );
}

function ContextCard() {
  const navigation = useNavigation();
  const context = useOrderContext();
  const { proOrderGuid, proOrderId, proRoutingProcessId, proBaseSKUId } = context;
  const level = levels.find(({ id }) => id === context.proLevelType) ?? levels[0];
  // The picked rows hold more than the context stores.
  const [picked, setPicked] = useState<{ item?: OrderItem; process?: RoutingProcess }>({});

  const chooseOrder = async () => {
    const order = await pick<Order>(navigation, 'PROCommonList', { flag: 'ProOrder', current: proOrderId });
    if (!order) return;
    setPicked({});
    updateContext(orderPatch(order));
  };

  const chooseProcess = async () => {
    const process = await pick<RoutingProcess>(navigation, 'PROCommonList', {
      flag: 'ProOrderProcess',
      current: proRoutingProcessId,
      proOrderGuid,
      proOrderItemSKUProcessData: picked.item?.process_data,
    });
    if (!process) return;
    setPicked({ ...picked, process });
    updateContext(processPatch(process));
  };

  const chooseSku = async () => {
    const item = await pick<OrderItem>(navigation, 'PROCommonList', {
      flag: 'ProOrderItemSKU',
      current: proBaseSKUId,
      proOrderGuid,
      proOrderProcessSKUData: picked.process?.sku_data,
    });
    if (!item) return;
    setPicked({ ...picked, item });
    updateContext(skuPatch(item));
  };

  return (
    <Card>
      <RadioRow
        label="Select Level"
        direction="column"
        options={levels}
        value={level.id}
        onChange={(proLevelType) => updateContext({ proLevelType })}
      />
      <ContextRow label="Production Order" id={proOrderId} name={context.proOrderName} onPress={chooseOrder} />
      {level.hasProcess && (
        <ContextRow
          label="Routing Process"
          id={proRoutingProcessId}
          name={context.proRoutingProcessName}
          onPress={chooseProcess}
        />
      )}
      {level.hasSku && <ContextRow label="SKU" id={proBaseSKUId} name={context.proBaseSKUName} onPress={chooseSku} />}
    </Card>
  );
}

type ContextRowProps = { label: string; id: number; name: string | number; onPress: () => void };

function ContextRow({ id, name, ...row }: ContextRowProps) {
  return <PickRow {...row} value={id ? String(name) : ''} icon="chevron-forward" />;
}

const tabs: AppTab[] = [{ name: 'Home', icon: 'desktop', getComponent: () => PROUserActions }];

export const PROTabNavigatorInit = () => <AppTypeTabNavigator tabs={tabs} />;

const styles = StyleSheet.create({ header: { backgroundColor: colors.brand } });
