import type { ScreenTable } from '@/core/navigation';
import type { FeedbackTarget, FilterRequest, OpeningPeriod, PeriodFilterData, PickerRequest } from '@/core/routeTypes';
import { comingSoon } from '@/core/screens/placeholder';

type RecordList = { statusId?: number } | undefined;

/** A department, section or division on the way to the store documents. */
type ResourceLevel = { type: number; name?: string; dataRow?: { guid_id: string } };

export type RecordScreens = {
  BPMVisitList: (OpeningPeriod & { statusId?: number }) | undefined;
  BPMVisitDetails: { params?: { guid_id: string } };
  BPMVisitListFilter: FilterRequest<PeriodFilterData>;
  BPMStoreResourceList: ResourceLevel;
  BPMStoresCommonList: ResourceLevel;
  BPMAdminCustomerInfo: undefined;
  BPMAdminCustomerList: RecordList;
  BPMAdminCustomerListFilter: FilterRequest<PeriodFilterData>;
  /** Missed sales. */
  BPMAdminLOSList: RecordList;
  BPMAdminLOSDetails: { guid_id: string };
  BPMAdminLOSForm: undefined;
  /** Pick a missed sale's value; with `fromPage` the row comes back without `attributeId`. */
  BPMAdminLOSCommonList: PickerRequest & {
    attributeId?: number;
    dynamicLOSFormId?: number;
    fromPage?: boolean;
  };
  BPMAdminLOSListFilter: FilterRequest<PeriodFilterData>;
  BPMAdminFeedbackList: RecordList;
  BPMAdminFeedBackForm: undefined;
  BPMAdminFeedbackListFilter: FilterRequest<PeriodFilterData>;
  /** With `fromPage` the row comes back under `flag`, otherwise under `pageTitle`. */
  BPMAdminFeedbackCommonList: PickerRequest & {
    fromPage?: boolean;
    ticketProjectId?: number;
    category?: string;
  };
  BPMAdminAppointmentList: RecordList;
  BPMAdminAppointment: undefined;
  BPMAdminAppointmentListFilter: FilterRequest<PeriodFilterData>;
  BPMAdminAppointmentCommonList: PickerRequest;
  BPMAdminShiftListFilter: FilterRequest<PeriodFilterData>;
  /** Grade and discuss a task, a photo or a product; any `flag` shows its pictures. */
  FeedbackReview: { reference?: { SelectedItem: FeedbackTarget }; flag?: 'OnImage' };
};

export const recordScreens: ScreenTable<RecordScreens> = {
  BPMVisitList: comingSoon,
  BPMVisitDetails: comingSoon,
  BPMVisitListFilter: comingSoon,
  BPMStoreResourceList: comingSoon,
  BPMStoresCommonList: comingSoon,
  BPMAdminCustomerInfo: comingSoon,
  BPMAdminCustomerList: comingSoon,
  BPMAdminCustomerListFilter: comingSoon,
  BPMAdminLOSList: comingSoon,
  BPMAdminLOSDetails: comingSoon,
  BPMAdminLOSForm: comingSoon,
  BPMAdminLOSCommonList: comingSoon,
  BPMAdminLOSListFilter: comingSoon,
  BPMAdminFeedbackList: comingSoon,
  BPMAdminFeedBackForm: comingSoon,
  BPMAdminFeedbackListFilter: comingSoon,
  BPMAdminFeedbackCommonList: comingSoon,
  BPMAdminAppointmentList: comingSoon,
  BPMAdminAppointment: comingSoon,
  BPMAdminAppointmentListFilter: comingSoon,
  BPMAdminAppointmentCommonList: comingSoon,
  BPMAdminShiftListFilter: comingSoon,
  FeedbackReview: comingSoon,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RecordScreens {}
  }
}
