export { distributorSections, documentTile } from './home/tiles';
export { type VariantMatrix, variantMatrix } from './orderGrid/matrix';
export { BPMVariantsOrderForm } from './orderGrid/VariantOrderForm';
export { chooseStore, loadPortalSettings, lookUpPortal } from './portal/portal';
export { ProductDetailsScreen } from './product/ProductDetails';
export { FilterSelectionPanes, useFilterSelection } from './shop/list/FilterSelection';
export {
  type FilterCategory,
  type FilterChoice,
  filterCategories,
  type ProductFilterEntry,
  productFilterOptions,
  tickedChoices,
} from './shop/list/filters';
export { ProductAutoSearch } from './shop/list/ProductAutoSearch';
