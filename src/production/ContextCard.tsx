import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { PickRow } from '@/core/forms/FormRows';
import { RadioRow } from '@/core/forms/RadioRow';
import { pick } from '@/core/navigation/pick';
import { Card } from '@/core/widgets/Card';
import { levels, orderPatch, processPatch, skuPatch, updateContext, useOrderContext } from './orderContext';
import type { OrderItem, RoutingProcess } from './records';

/** The level, and the order, process and SKU that it needs. */
export function ContextCard() {
  const navigation = useNavigation();
  const context = useOrderContext();
  const { proOrderGuid, proOrderId, proRoutingProcessId, proBaseSKUId } = context;
  const level = levels.find(({ id }) => id === context.proLevelType) ?? levels[0];
  // The picked rows hold more than the context stores.
  const [picked, setPicked] = useState<{ item?: OrderItem; process?: RoutingProcess }>({});

  const chooseOrder = async () => {
    const order = await pick(navigation, 'PROCommonList', { flag: 'ProOrder', current: proOrderId });
    if (!order) return;
    setPicked({});
    updateContext(orderPatch(order));
  };

  const chooseProcess = async () => {
    const process = await pick(navigation, 'PROCommonList', {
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
    const item = await pick(navigation, 'PROCommonList', {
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
