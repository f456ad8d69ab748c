/*
 * Joins the operations for picking orders, running process and resource sessions, and quality
 * control into a single module for the demo server.
 */
import type { DemoModule } from '../../server/module';
import { pickerOperations } from './pickers';
import { processSessionOperations } from './processSessions';
import { qualityControlOperations } from './qualityControl';
import { resourceSessionOperations } from './resourceSessions';

export const production: DemoModule = {
  operations: [pickerOperations, processSessionOperations, qualityControlOperations, resourceSessionOperations],
};
