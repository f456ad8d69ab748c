import type { DemoModule } from '../../server/module';
import { countOperations } from './counts';
import { salesOperations } from './sales';
import { summaryOperations } from './summary';

export const insights: DemoModule = { operations: [countOperations, salesOperations, summaryOperations] };
