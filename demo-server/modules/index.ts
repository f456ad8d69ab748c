import type { DemoModule } from '../server/module';
import { dynamicForms } from './forms';
import { home } from './home';
import { organisation } from './organisation';
import { records } from './records';
import { stock } from './stock';
import { tasks } from './tasks';
import { tickets } from './tickets';
import { warehouse } from './warehouse';

export const modules: DemoModule[] = [
  // One per line, in alphabetical order.
  dynamicForms,
  home,
  organisation,
  records,
  stock,
  tasks,
  tickets,
  warehouse,
];
