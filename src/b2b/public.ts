export { SetGlobalFieldSalesVariables } from './checkout/fieldVisit';
export { distributorSections, documentTile } from './home/tiles';
export type { PricePart } from './shop/cards/prices';
export { CardButton, RowCard } from './shop/cards/RowCard';
export { addTo, type RelatedProduct, replaceWithDetails } from './shop/cards/relatedProduct';
export { ProductAutoSearch } from './shop/list/ProductAutoSearch';
