import type { ScreenTable } from '@/core/navigation/navigation';
import type { FilterRequest, OpeningPeriod, VoucherListRequest } from '@/core/navigation/routeTypes';
import type { Choice } from '@/core/values/choice';
import type { VoucherRequest } from '@/wms/public';
import type { WebCart } from './bag/bag';
import type { CheckOutFlag } from './checkout/choices';
import type { ProductDivision, TopMenuEntry } from './shop/menu';

export type ShopScreens = {
  B2BHome: undefined;
  /** The shop. */
  EcomHome: { showBackBtn?: boolean } | undefined;
  /** Products of a division, or with any `flag` those that match the title. */
  ProductList: { reference?: { dataRow: ProductDivision }; title?: string; flag?: string } | undefined;
  EcomCategoryTree: { reference: TopMenuEntry } | undefined;
  /** Home of distributors. */
  B2BTabNavigation: undefined;
  /** The bag. */
  SalesCart: undefined;
  ProductAutoSearch: undefined;
  B2BVoucherList: VoucherListRequest;
  VoucherListMyOffers: { reference: VoucherListRequest & { sub_title1?: string } };
  B2BVoucherListFilter: FilterRequest;
  B2BVoucherDetails: VoucherRequest & { pType?: string; payment?: number };
  B2BVoucherItemList: VoucherRequest;
  CheckOut: Partial<Omit<WebCart, 'shoppingItems'>>;
  /** Pick a party, a facility or the way of delivery. */
  CheckOutLists: {
    flag: CheckOutFlag;
    selectHandle(flag: CheckOutFlag, row: Choice): void;
    current?: number;
    /** Whose facilities "To Facility" lists. */
    partnerId?: number;
  };
  Thanq: { OrderNo?: string };
  /** The privacy policy. */
  TermsOfUse: undefined;
  /** Tasks, with the reviews of others when `isMainUser` is false. */
  B2BListPages:
    | (OpeningPeriod & {
        flag?: string;
        statusId?: number;
        payment?: number;
        type?: number;
        isMainUser?: boolean;
      })
    | undefined;
  B2BNotifications: undefined;
  B2BManageContact: undefined;
  B2BAddToCartByScan: undefined;
};

export const shopScreens: ScreenTable<ShopScreens> = {
  B2BHome: () => (require('./home/B2BTabNavigation') as typeof import('./home/B2BTabNavigation')).B2BHome,
  EcomHome: () => (require('./shop/front/EcomHome') as typeof import('./shop/front/EcomHome')).EcomHome,
  ProductList: () => (require('./shop/list/ProductList') as typeof import('./shop/list/ProductList')).ProductList,
  EcomCategoryTree: () =>
    (require('./shop/front/EcomCategoryTree') as typeof import('./shop/front/EcomCategoryTree')).EcomCategoryTree,
  B2BTabNavigation: () =>
    (require('./home/B2BTabNavigation') as typeof import('./home/B2BTabNavigation')).B2BTabNavigation,
  SalesCart: () => (require('./bag/SalesCart') as typeof import('./bag/SalesCart')).SalesCart,
  ProductAutoSearch: () =>
    (require('./shop/list/ProductAutoSearch') as typeof import('./shop/list/ProductAutoSearch')).ProductAutoSearch,
  B2BVoucherList: () =>
    (require('./documents/B2BVoucherList') as typeof import('./documents/B2BVoucherList')).B2BVoucherList,
  VoucherListMyOffers: () =>
    (require('./documents/VoucherListMyOffers') as typeof import('./documents/VoucherListMyOffers'))
      .VoucherListMyOffers,
  B2BVoucherListFilter: () =>
    (require('./documents/B2BVoucherListFilter') as typeof import('./documents/B2BVoucherListFilter'))
      .B2BVoucherListFilter,
  B2BVoucherDetails: () =>
    (require('./documents/details/B2BVoucherDetails') as typeof import('./documents/details/B2BVoucherDetails'))
      .B2BVoucherDetails,
  B2BVoucherItemList: () =>
    (require('./documents/items/B2BVoucherItemList') as typeof import('./documents/items/B2BVoucherItemList'))
      .B2BVoucherItemList,
  TermsOfUse: () => (require('./pages/TermsOfUse') as typeof import('./pages/TermsOfUse')).TermsOfUse,
  B2BListPages: () => (require('./pages/B2BListPages') as typeof import('./pages/B2BListPages')).B2BListPages,
  B2BNotifications: () =>
    (require('./pages/B2BNotifications') as typeof import('./pages/B2BNotifications')).B2BNotifications,
  B2BManageContact: () =>
    (require('./pages/B2BManageContact') as typeof import('./pages/B2BManageContact')).B2BManageContact,
  CheckOut: () => (require('./checkout/CheckOut') as typeof import('./checkout/CheckOut')).CheckOut,
  CheckOutLists: () => (require('./checkout/CheckOutLists') as typeof import('./checkout/CheckOutLists')).CheckOutLists,
  Thanq: () => (require('./checkout/Thanq') as typeof import('./checkout/Thanq')).Thanq,
  B2BAddToCartByScan: () =>
    (require('./bag/B2BAddToCartByScan') as typeof import('./bag/B2BAddToCartByScan')).B2BAddToCartByScan,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ShopScreens {}
  }
}
