import type { ScreenTable } from '@/core/navigation/navigation';
import type { RelatedItemRow } from './relatedItem/relatedItemRow';

export type DemoScreens = {
  DriverEarning: undefined;
  EarningCharts: { reference?: { statusId?: number } } | undefined;
  AddProduct: undefined;
  pagesNeedToUse: undefined;
  AnimationSurvey: undefined;
  ReferEarnEcom: undefined;
  RelatedItem: { dataRow?: RelatedItemRow } | undefined;
  ScanEcom: undefined;
  NewInsights: undefined;
  LanguageSet: { languageBack?(language: string): void } | undefined;
  MyDetails: undefined;
  ViewAddress: undefined;
  AddAddress: undefined;
  SwipeRND: undefined;
  BoxUI: undefined;
  BoxUICopy: undefined;
  PaymentMethod: undefined;
  CollectCash: undefined;
  InvoicePrint: undefined;
  DateTimePickerWithReusableCode: { flag?: '' | 'datetime' } | undefined;
  PickerWithReusableCode: undefined;
  DateTimePickerOriginalAllAtOnePlace: undefined;
  AdminLauncherSwiper: undefined;
};

export const demoScreens: ScreenTable<DemoScreens> = {
  DriverEarning: () => require('./earnings/DriverEarning').DriverEarning,
  EarningCharts: () => require('./earnings/EarningCharts').EarningCharts,
  AddProduct: () => require('./products/AddProduct').AddProduct,
  pagesNeedToUse: () => require('./launchers/DeveloperIndex').DeveloperIndex,
  AnimationSurvey: () => require('./survey/AnimationSurvey').AnimationSurvey,
  ReferEarnEcom: () => require('./referral/ReferEarnEcom').ReferEarnEcom,
  RelatedItem: () => require('./relatedItem/RelatedItem').RelatedItem,
  ScanEcom: () => require('./scanHome/ScanEcom').ScanEcom,
  NewInsights: () => require('./insights/NewInsights').NewInsights,
  LanguageSet: () => require('./profile/LanguageSet').LanguageSet,
  MyDetails: () => require('./profile/DetailsForms').MyDetails,
  ViewAddress: () => require('./profile/ViewAddress').ViewAddress,
  AddAddress: () => require('./profile/DetailsForms').AddAddress,
  SwipeRND: () => require('./swipeList/SwipeRND').SwipeRND,
  BoxUI: () => require('./till/BoxUI').BoxUI,
  BoxUICopy: () => require('./till/BoxUICopy').BoxUICopy,
  PaymentMethod: () => require('./till/PaymentMethod').PaymentMethod,
  CollectCash: () => require('./till/CollectCash').CollectCash,
  InvoicePrint: () => require('./till/InvoicePrint').InvoicePrint,
  DateTimePickerWithReusableCode: () =>
    require('./pickers/DateTimePickerWithReusableCode').DateTimePickerWithReusableCode,
  PickerWithReusableCode: () => require('./pickers/PickerWithReusableCode').PickerWithReusableCode,
  DateTimePickerOriginalAllAtOnePlace: () =>
    require('./pickers/DateTimePickerOriginalAllAtOnePlace').DateTimePickerOriginalAllAtOnePlace,
  AdminLauncherSwiper: () => require('./launchers/AdminLauncherSwiper').AdminLauncherSwiper,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DemoScreens {}
  }
}
