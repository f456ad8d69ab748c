/*
 * Gathers the feature modules into one array, the only export, through which their operations can
 * be reached together. A new module needs both an import and a line in the list.
 */
import type { DemoModule } from '../server/module';
import { chat } from './chat';
import { clients } from './clients';
import { discussion } from './discussion';
import { fieldSales } from './fieldsales';
import { dynamicForms } from './forms';
import { home } from './home';
import { insights } from './insights';
import { organisation } from './organisation';
import { pos } from './pos';
import { production } from './production';
import { products } from './products';
import { records } from './records';
import { resources } from './resources';
import { shop } from './shop';
import { staff } from './staff';
import { stock } from './stock';
import { tasks } from './tasks';
import { tickets } from './tickets';
import { visits } from './visits';
import { warehouse } from './warehouse';

/**
 * The order follows the imported names, not the folders: dynamicForms comes from './forms' yet
 * stands before fieldSales.
 */
export const modules: DemoModule[] = [
  // One per line, in alphabetical order.
  chat,
  clients,
  discussion,
  dynamicForms,
  fieldSales,
  home,
  insights,
  organisation,
  pos,
  production,
  products,
  records,
  resources,
  shop,
  staff,
  stock,
  tasks,
  tickets,
  visits,
  warehouse,
];
