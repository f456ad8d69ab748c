import type { DemoModule } from '../../server/module';
import { peopleOperations } from './people';
import { productOperations } from './products';
import { storeOperations } from './stores';

export const pos: DemoModule = {
  operations: [
    // One per line, in alphabetical order.
    peopleOperations,
    productOperations,
    storeOperations,
  ],
};
