// Metro's inline requires load each of these files only when one of its exports is first used.

export { type VariantMatrix, variantMatrix } from './orderGrid/matrix';
export { parseQuantity } from './orderGrid/rules';
export { useOrderGrid } from './orderGrid/useOrderGrid';
export { BPMVariantsOrderForm, VariantOrderForm } from './orderGrid/VariantOrderForm';
export { NextLabel } from './page/NextLabel';
export {
  chooseStore,
  ensureStore,
  loadPortalSettings,
  loadStores,
  lookUpPortal,
  noStoresMessage,
  type PortalStore,
  resumeStore,
} from './portal/portal';
export { GetGlobalB2BVariables, SetGlobalB2BVariables, useB2BVariables } from './portal/variables';
