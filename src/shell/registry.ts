import { shopScreens } from '@/b2b/screens';
import { storeHomeScreens } from '@/bpm/home/screens';
import { insightScreens } from '@/bpm/insights/screens';
import { recordScreens } from '@/bpm/records/screens';
import { staffScreens } from '@/bpm/staff/screens';
import { stockScreens } from '@/bpm/stock/screens';
import { taskScreens } from '@/bpm/tasks/screens';
import { ticketScreens } from '@/bpm/tickets/screens';
import { chatScreens } from '@/chat/screens';
import type { Screens, ScreenTable } from '@/core/navigation/navigation';
import { demoScreens } from '@/demos/screens';
import { fieldSalesScreens } from '@/fieldsales/screens';
import { orderScreens } from '@/pos/orders/screens';
import { sellingScreens } from '@/pos/screens';
import { productScreens } from '@/product/screens';
import { productionScreens } from '@/production/screens';
import { webScreens } from '@/web/screens';
import { editorScreens } from '@/wms/editors/screens';
import { warehouseScreens } from '@/wms/screens';
import { shellScreens } from './screens';

const modules: Partial<ScreenTable<Screens>>[] = [
  webScreens,
  shellScreens,
  storeHomeScreens,
  taskScreens,
  ticketScreens,
  stockScreens,
  insightScreens,
  recordScreens,
  staffScreens,
  warehouseScreens,
  editorScreens,
  sellingScreens,
  orderScreens,
  productScreens,
  shopScreens,
  fieldSalesScreens,
  productionScreens,
  chatScreens,
  demoScreens,
];

/** Every screen of the signed-in app: its name and the loader of its component. */
export const homeScreens = modules.flatMap((screens) => Object.entries(screens));
