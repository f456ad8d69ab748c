/*
 * Gathers the point-of-sale operation tables into one module and adds the promotion list as its
 * master list. The tables meet in shared data: checkout empties the carts that the cart operations
 * fill and writes its orders to the ledger.
 */
import { QOVStringConsts } from '../../../src/core/constants/enums';
import type { DemoModule } from '../../server/module';
import { cartOperations } from './cart';
import { checkoutOperations } from './checkout';
import { omniOperations } from './orders/omni';
import { orderOperations } from './orders/operations';
import { peopleOperations } from './people';
import { productOperations, promotionList } from './products';
import { redemptionOperations } from './redemptions';
import { storeOperations } from './stores';

export const pos: DemoModule = {
  operations: [
    // One per line, in alphabetical order.
    cartOperations,
    checkoutOperations,
    omniOperations,
    orderOperations,
    peopleOperations,
    productOperations,
    redemptionOperations,
    storeOperations,
  ],
  masterLists: { [QOVStringConsts.PromotionEngine]: promotionList },
};
