/*
 * Registers the alert and dashboard operations together as the home module.
 */
import type { DemoModule } from '../../server/module';
import { alertOperations } from './alerts';
import { dashboardOperations } from './dashboard';

export const home: DemoModule = {
  operations: [alertOperations, dashboardOperations],
};
