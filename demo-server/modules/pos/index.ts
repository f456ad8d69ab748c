import { QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { omniOperations } from './orders/omni';
import { orderOperations } from './orders/operations';
import { peopleOperations } from './people';
import { productOperations, promotionList } from './products';
import { storeOperations } from './stores';

export const pos: DemoModule = {
  operations: [
    // One per line, in alphabetical order.
    omniOperations,
    orderOperations,
    peopleOperations,
    productOperations,
    storeOperations,
  ],
  masterLists: { [QOVStringConsts.PromotionEngine]: promotionList },
};
