import type { ScreenTable } from '@/core/navigation/navigation';
import type { RelatedItemRow } from './relatedItem/relatedItemRow';

export type DemoScreens = {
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
  EarningCharts: () => (require('./EarningCharts') as typeof import('./EarningCharts')).EarningCharts,
  AddProduct: () => (require('./products/AddProduct') as typeof import('./products/AddProduct')).AddProduct,
  pagesNeedToUse: () =>
    (require('./launchers/DeveloperIndex') as typeof import('./launchers/DeveloperIndex')).DeveloperIndex,
  AnimationSurvey: () =>
    (require('./survey/AnimationSurvey') as typeof import('./survey/AnimationSurvey')).AnimationSurvey,
  ReferEarnEcom: () => (require('./referral/ReferEarnEcom') as typeof import('./referral/ReferEarnEcom')).ReferEarnEcom,
  RelatedItem: () => (require('./relatedItem/RelatedItem') as typeof import('./relatedItem/RelatedItem')).RelatedItem,
  ScanEcom: () => (require('./scanHome/ScanEcom') as typeof import('./scanHome/ScanEcom')).ScanEcom,
  NewInsights: () => (require('./insights/NewInsights') as typeof import('./insights/NewInsights')).NewInsights,
  LanguageSet: () => (require('./profile/LanguageSet') as typeof import('./profile/LanguageSet')).LanguageSet,
  MyDetails: () => (require('./profile/DetailsForms') as typeof import('./profile/DetailsForms')).MyDetails,
  ViewAddress: () => (require('./profile/ViewAddress') as typeof import('./profile/ViewAddress')).ViewAddress,
  AddAddress: () => (require('./profile/DetailsForms') as typeof import('./profile/DetailsForms')).AddAddress,
  SwipeRND: () => (require('./swipeList/SwipeRND') as typeof import('./swipeList/SwipeRND')).SwipeRND,
  BoxUI: () => (require('./till/BoxUI') as typeof import('./till/BoxUI')).BoxUI,
  BoxUICopy: () => (require('./till/BoxUICopy') as typeof import('./till/BoxUICopy')).BoxUICopy,
  PaymentMethod: () => (require('./till/PaymentMethod') as typeof import('./till/PaymentMethod')).PaymentMethod,
  CollectCash: () => (require('./till/CollectCash') as typeof import('./till/CollectCash')).CollectCash,
  InvoicePrint: () => (require('./till/InvoicePrint') as typeof import('./till/InvoicePrint')).InvoicePrint,
  DateTimePickerWithReusableCode: () =>
    (require('./pickers/DateTimePickerWithReusableCode') as typeof import('./pickers/DateTimePickerWithReusableCode'))
      .DateTimePickerWithReusableCode,
  PickerWithReusableCode: () =>
    (require('./pickers/PickerWithReusableCode') as typeof import('./pickers/PickerWithReusableCode'))
      .PickerWithReusableCode,
  DateTimePickerOriginalAllAtOnePlace: () =>
    (
      require('./pickers/DateTimePickerOriginalAllAtOnePlace') as typeof import('./pickers/DateTimePickerOriginalAllAtOnePlace')
    ).DateTimePickerOriginalAllAtOnePlace,
  AdminLauncherSwiper: () =>
    (require('./launchers/AdminLauncherSwiper') as typeof import('./launchers/AdminLauncherSwiper'))
      .AdminLauncherSwiper,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DemoScreens {}
  }
}
