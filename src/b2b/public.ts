export { distributorSections, documentTile } from './home/tiles';
export { type VariantMatrix, variantMatrix } from './orderGrid/matrix';
export { BPMVariantsOrderForm } from './orderGrid/VariantOrderForm';
export { chooseStore, loadPortalSettings, lookUpPortal } from './portal/portal';
export { ProductDetailsScreen } from './product/ProductDetailsScreen';
export type { PricePart } from './shop/cards/prices';
export { CardButton, RowCard } from './shop/cards/RowCard';
export { addTo, type RelatedProduct, replaceWithDetails } from './shop/cards/relatedProduct';
export { FilterSelectionPanes, useFilterSelection } from './shop/list/FilterSelection';
export {
  type FilterCategory,
  type FilterChoice,
  type ProductFilterEntry,
  tickedChoices,
} from './shop/list/filters';
export { ProductAutoSearch } from './shop/list/ProductAutoSearch';
