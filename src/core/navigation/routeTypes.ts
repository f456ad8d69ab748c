import type { Choice } from '@/core/values/choice';

/**
 * Route parameters that several modules share. Callbacks are methods, so that an opener can name the row type that
 * its own source gives.
 */

/** What a date-range and status filter holds: the choices by category name, and the period. */
export type FilterData = {
  allSelectedIdsArray: Record<string, Choice[]>;
  fromDate: string;
  toDate: string;
  /** False for dates picked by hand, which stay. A period that was chosen by its name moves on with the days. */
  followsToday?: boolean;
};

/** What a period filter holds. */
export type PeriodFilterData = {
  StartDate: string;
  EndDate: string;
  FacilityId: number;
  SupplierId: number;
  StatusId?: number;
  DateId?: number;
};

/** Opens a filter on the caller's record; `filterCallBack` gets the new one when the user applies it. */
export type FilterRequest<Filter = FilterData> = {
  filterData?: Partial<Filter>;
  filterCallBack(filter: Filter): void;
};

/** The period a list opens with. The dates of a named one move on with it, unless they were picked by hand. */
export type OpeningPeriod = { fromDate?: string; toDate?: string; followsToday?: boolean };

/** Opens a picker list; the tapped row comes back with the key that chose the source. */
export type PickerRequest = {
  pageTitle?: string;
  flag?: string;
  /** The heading, where the opener's row has another name than the key. */
  title?: string;
  /** The id of the value that the opener holds; the picker marks its row. */
  current?: string | number;
  callbackmethod(key: string, row: object): void;
};

/** The same for pickers with a button of the caller's beside the search, such as "Add". */
export type PickerRequestWithDefault = {
  flag?: string;
  pageTitle?: string;
  current?: PickerRequest['current'];
  isAutoFocus?: boolean;
  callbackHandleF?(flag: string, row: object): void;
  defaultBtnInfo?: {
    showDefaultBtn: boolean;
    defaultBtnTxt: string;
    /** Without it the button does nothing yet, and is disabled. */
    defaultBtnOnPressF?(searchText: string): void;
  };
};

/** The documents of a type. */
export type VoucherListRequest = OpeningPeriod & {
  voucherType: number;
  masterType: number;
  statusId?: number;
  /** The kind of party, such as "Customer". */
  PType?: string;
  /** 1 pending, 2 completed, 3 late. */
  payment?: number;
  /** These two name the dashboard tile that opened the list; they don't narrow it. */
  days?: 'Last10Days' | 'Expired';
  pFlag?: string;
};

export type TicketView = 'ticket' | 'stationary' | 'jobwork';
