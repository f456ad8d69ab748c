// Metro's inline requires load each of these files only when one of its exports is first used.

export { DocumentBand } from './documents/details/DocumentBand';
export { useCurrentRow } from './documents/details/useCurrentRow';
export { type DocumentKey, documentKey, isPending, loadHeader, type VoucherDocument } from './documents/header';
export { openingOf, useVoucherList } from './documents/list/useVoucherList';
export { VoucherListScreen } from './documents/list/VoucherListScreen';
export { voucherFilter } from './documents/list/WMSVoucherListFilter';
export { type VoucherRequest, voucherListRow } from './documents/listRow';
export { moveStatus, statusName, statusTone } from './documents/status';
export { amountRows, loadSummary } from './documents/summary';
export { pricedItem, tradeLines } from './documentTypes';
export { OrderOverview } from './fulfillment/OrderOverview';
export { BundleSheet } from './items/BundleSheet';
export { GroupRow } from './items/GroupRow';
export { LineRow } from './items/LineRow';
export { groupOperations } from './items/lineOperations';
export { loadBundle, loadGroups, loadLines } from './items/loads';
export { type BundleDetails, type Group, type VoucherItem, voucherItem } from './items/records';
