export type { VoucherRequest } from './documents/listRow';
export { BundleSheet } from './items/BundleSheet';
export { loadBundle } from './items/loads';
export { type QuantityRules, QuantitySheet } from './items/QuantitySheet';
export type { BundleDetails } from './items/records';
