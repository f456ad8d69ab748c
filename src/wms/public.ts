export type { VoucherRequest } from './documents/listRow';
