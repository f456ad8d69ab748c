import type { ScreenTable } from '@/core/navigation/navigation';
import type { FilterRequest, OpeningPeriod, PeriodFilterData, PickerRequest } from '@/core/navigation/routeTypes';

/** What is graded and discussed: a task, one of its photos, or a product. */
export type FeedbackTarget = {
  taskGuid?: string;
  task_row_id?: number;
  /** 1 for a product. */
  form_type?: number;
  attachment_url?: string;
  attachment_urls?: string[];
};

type RecordList = { statusId?: number } | undefined;

/** A department, section or division on the way to the store documents. */
export type ResourceLevel = { type?: number; name?: string; dataRow?: { guid_id: string } };

export type RecordScreens = {
  BPMVisitList: (OpeningPeriod & { statusId?: number }) | undefined;
  BPMVisitDetails: { params?: { guid_id: string } };
  BPMVisitListFilter: FilterRequest<PeriodFilterData>;
  BPMStoreResourceList: ResourceLevel | undefined;
  BPMStoresCommonList: ResourceLevel | undefined;
  BPMAdminCustomerInfo: undefined;
  BPMAdminCustomerList: undefined;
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
  BPMAdminAppointmentList: undefined;
  BPMAdminAppointment: { params: { guid_id: string } } | undefined;
  BPMAdminAppointmentListFilter: FilterRequest<PeriodFilterData>;
  BPMAdminAppointmentCommonList: PickerRequest;
  BPMAdminShiftListFilter: FilterRequest<PeriodFilterData>;
  /** Grade and discuss a task, a photo or a product; any `flag` shows its pictures. */
  FeedbackReview: { reference?: { SelectedItem: FeedbackTarget }; flag?: 'OnImage' } | undefined;
};

const filter = () => (require('./filters') as typeof import('./filters')).RecordFilter;
const register = () => (require('./registers') as typeof import('./registers')).RecordRegister;

export const recordScreens: ScreenTable<RecordScreens> = {
  BPMVisitList: () => (require('./visits/VisitList') as typeof import('./visits/VisitList')).VisitList,
  BPMVisitDetails: () => (require('./visits/VisitDetails') as typeof import('./visits/VisitDetails')).VisitDetails,
  BPMVisitListFilter: filter,
  BPMAdminCustomerInfo: () =>
    (require('./customers/CustomerInfo') as typeof import('./customers/CustomerInfo')).CustomerInfo,
  BPMStoreResourceList: () =>
    (require('./resources/ResourceList') as typeof import('./resources/ResourceList')).ResourceList,
  BPMStoresCommonList: () => (require('./resources/LevelList') as typeof import('./resources/LevelList')).LevelList,
  BPMAdminCustomerList: register,
  BPMAdminCustomerListFilter: filter,
  BPMAdminLOSList: register,
  BPMAdminLOSDetails: () =>
    (require('./missedSales/MissedSaleDetails') as typeof import('./missedSales/MissedSaleDetails')).MissedSaleDetails,
  BPMAdminLOSForm: () =>
    (require('./missedSales/MissedSaleForm') as typeof import('./missedSales/MissedSaleForm')).MissedSaleForm,
  BPMAdminLOSCommonList: () =>
    (require('./missedSales/MissedSalePicker') as typeof import('./missedSales/MissedSalePicker')).MissedSalePicker,
  BPMAdminLOSListFilter: filter,
  BPMAdminFeedbackList: register,
  BPMAdminFeedBackForm: () =>
    (require('./feedback/FeedbackForm') as typeof import('./feedback/FeedbackForm')).FeedbackForm,
  BPMAdminFeedbackListFilter: filter,
  BPMAdminFeedbackCommonList: () =>
    (require('./feedback/FeedbackPicker') as typeof import('./feedback/FeedbackPicker')).FeedbackPicker,
  BPMAdminAppointmentList: register,
  BPMAdminAppointment: () =>
    (require('./appointments/AppointmentForm') as typeof import('./appointments/AppointmentForm')).AppointmentForm,
  BPMAdminAppointmentListFilter: filter,
  BPMAdminAppointmentCommonList: () =>
    (require('./appointments/AppointmentPicker') as typeof import('./appointments/AppointmentPicker'))
      .AppointmentPicker,
  BPMAdminShiftListFilter: filter,
  FeedbackReview: () =>
    (require('./discussion/FeedbackReview') as typeof import('./discussion/FeedbackReview')).FeedbackReview,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RecordScreens {}
  }
}
