import type { ScreenTable } from '@/core/navigation/navigation';

/** A product looked up by its code, in the user's store or in that of a stock audit. */
type ProductRequest = {
  params?: {
    barcode?: string;
    fromFlag?: 'scan' | 'audit' | 'productList';
    facilityId?: number;
    voucherGuid?: string;
    styleCode?: string;
  };
};

/** The product page of the shop, the store and the till. */
export type ProductScreens = {
  B2BProductDetails: ProductRequest & {
    item?: { guid_id: string; the_sku_name: string; image_url?: string; attribute_value?: string };
  };
  BPMProductDetails: ProductRequest;
  POSProductDetails: ProductRequest;
};

export const productScreens: ScreenTable<ProductScreens> = {
  B2BProductDetails: () =>
    (require('./page/ProductDetailsScreen') as typeof import('./page/ProductDetailsScreen')).ProductDetailsScreen,
  BPMProductDetails: () =>
    (require('./page/ProductDetailsScreen') as typeof import('./page/ProductDetailsScreen')).ProductDetailsScreen,
  POSProductDetails: () =>
    (require('./page/ProductDetailsScreen') as typeof import('./page/ProductDetailsScreen')).ProductDetailsScreen,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ProductScreens {}
  }
}
