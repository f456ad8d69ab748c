export { type VariantMatrix, variantMatrix } from './orderGrid/matrix';
export { useOrderGrid } from './orderGrid/useOrderGrid';
export { BPMVariantsOrderForm, VariantOrderForm } from './orderGrid/VariantOrderForm';
export { ProductDetailsScreen } from './product/ProductDetails';
export { ProductAutoSearch } from './shop/list/ProductAutoSearch';
