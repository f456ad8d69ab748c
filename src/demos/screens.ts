import type { ScreenTable } from '@/core/navigation/navigation';
import { comingSoon } from '@/core/navigation/placeholder';

export type DemoScreens = {
  DriverEarning: undefined;
  EarningCharts: { reference?: { statusId?: number } } | undefined;
  AddProduct: undefined;
  pagesNeedToUse: undefined;
  AnimationSurvey: undefined;
  ReferEarnEcom: undefined;
  RelatedItem: undefined;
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
  DateTimePickerWithReusableCode: undefined;
  PickerWithReusableCode: undefined;
  DateTimePickerOriginalAllAtOnePlace: undefined;
};

export const demoScreens: ScreenTable<DemoScreens> = {
  DriverEarning: comingSoon,
  EarningCharts: comingSoon,
  AddProduct: comingSoon,
  pagesNeedToUse: comingSoon,
  AnimationSurvey: comingSoon,
  ReferEarnEcom: comingSoon,
  RelatedItem: comingSoon,
  ScanEcom: comingSoon,
  NewInsights: comingSoon,
  LanguageSet: comingSoon,
  MyDetails: comingSoon,
  ViewAddress: comingSoon,
  AddAddress: comingSoon,
  SwipeRND: comingSoon,
  BoxUI: comingSoon,
  BoxUICopy: comingSoon,
  PaymentMethod: comingSoon,
  CollectCash: comingSoon,
  InvoicePrint: comingSoon,
  DateTimePickerWithReusableCode: comingSoon,
  PickerWithReusableCode: comingSoon,
  DateTimePickerOriginalAllAtOnePlace: comingSoon,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DemoScreens {}
  }
}
