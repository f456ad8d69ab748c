/*
 * Joins the shop's operation tables into one module and answers the portal master list with the
 * single portal. The handlers stay in their own files, so a new table of operations has to be
 * added here to become part of the module.
 */
import { EnumTypes } from '../../../src/core/constants/enums';
import { voucherList } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import { bagOperations } from './bag';
import { cardOperations } from './cards';
import { checkoutOperations } from './checkout';
import { frontOperations } from './front';
import { listingOperations } from './listing';
import { portal, portalOperations } from './portal';

export const shop: DemoModule = {
  operations: [
    // One per line, in alphabetical order.
    bagOperations,
    cardOperations,
    checkoutOperations,
    frontOperations,
    listingOperations,
    portalOperations,
  ],
  masterLists: {
    [EnumTypes.VOUCHER_TYPE.Portal_Master]: voucherList(() => [portal]),
  },
};
