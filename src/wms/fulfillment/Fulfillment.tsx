import { Screen } from '@/core/frame/Screen';
import { OrderOverview } from './OrderOverview';

export const Fulfillment = () => (
  <Screen title="Fulfillment" scroll>
    <OrderOverview />
  </Screen>
);
