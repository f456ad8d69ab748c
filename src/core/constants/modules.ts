/*
 * Builds the fixed rows from which the app's modules and linked pages are opened. Two small
 * builders fill in the values that rows of one table share, so that each table states only what
 * differs. Rows name their target screen as plain text, so a renamed route has to be changed here
 * as well.
 */
import { settings } from '@/settings';

/** One row of the module strip or of a drawer. */
export type ModuleRow = {
  /**
   * Identifies a drawer row; rows of the strip carry `row_id` instead.
   */
  id?: number;
  row_id?: number;
  /**
   * The icon set that `iconName` belongs to, so the two must change together.
   */
  iconFamily: string;
  iconName: string;
  label: string;
  /** Empty or absent where the row isn't a module. */
  module?: string;
  isNew?: boolean;
  navigateTo?: string;
  /** Address for the web-link screen. */
  link?: string;
  /** Route parameters of the screen that the row opens. */
  params?: object;
};

/**
 * Read once, when this module loads; the rows keep these addresses afterwards.
 */
const { financeApp, adsPage, productSite, makerSite, imageService, productPage } = settings.pages;

/**
 * `more` is spread last, so it overrides the defaults: row 3 ends up with `isNew: true` and still
 * has the empty module. A row without a `link` in `more`, such as row 6, has no such key at all.
 */
const stripRow = (
  row_id: number,
  label: string,
  navigateTo: string,
  more: Pick<ModuleRow, 'module' | 'link' | 'isNew'> = {},
) => ({ row_id, iconFamily: 'Ionicons', iconName: 'ios-home', label, module: '', isNew: false, navigateTo, ...more });

/** The module strip. Its "BPM" row is the module selected after sign-in. */
export const modulesData: {
  /**
   * Makes `row_id` required here, though the shared row type leaves it optional.
   */
  readonly data: readonly (ModuleRow & { row_id: number })[];
  /**
   * Has to equal the `module` of a row in `data`. Its type is plain text, so the compiler doesn't
   * check that.
   */
  readonly default_module: string;
} = {
  data: [
    stripRow(1, 'BPM', 'DashboardTabNavigator', { module: 'BPM', link: '' }),
    stripRow(2, 'POS', 'POSHome', { module: 'POS', link: financeApp, isNew: true }),
    stripRow(3, 'AD APP', 'WebLinkView', { link: adsPage, isNew: true }),
    stripRow(4, 'Trevalo', 'WebLinkView', { link: productSite }),
    stripRow(5, 'HOME', 'WebLinkView', { link: makerSite }),
    stripRow(6, 'Dashboard Full', 'DashboardTabNavigator'),
    stripRow(7, 'Image', 'WebLinkView', { link: imageService }),
    stripRow(8, 'ImagePop', 'WebLinkView', { link: imageService }),
    stripRow(9, 'Admin', 'WebLinkView', { link: productPage }),
    stripRow(10, 'Admin Pop', 'WebLinkView', { link: productPage }),
    stripRow(11, 'Add Product', 'AddProduct'),
    stripRow(12, 'WebLinkViewTest', 'WebLinkViewTest', { link: productSite, isNew: true }),
    stripRow(13, 'FullScan', 'HomeScan', { link: productSite, isNew: true }),
    stripRow(14, 'FIN APP', 'WebLinkView', { link: financeApp, isNew: true }),
    stripRow(15, 'AdminSwiper', 'AdminSwiper', { link: financeApp, isNew: true }),
  ],
  default_module: 'BPM',
};

/**
 * Four of the parameters are texts, so swapping, say, the label and the module still compiles.
 */
export const moduleRow = (id: number, iconName: string, label: string, module: string, navigateTo: string) => ({
  id,
  iconFamily: 'FontAwesome',
  iconName,
  label,
  module,
  isNew: false,
  navigateTo,
  link: '',
});

/** The modules of the distributors' drawer. */
export const modulesDataSource: { readonly data: readonly ModuleRow[] } = {
  data: [
    moduleRow(1, 'calendar-check-o', 'Astrello', 'BPM', 'DashboardTabNavigator'),
    moduleRow(2, 'truck', 'Distributor', 'B2B', 'DashboardTabNavigator'),
    moduleRow(3, 'map-marker', 'Field Sales', 'FieldSales', 'DashboardTabNavigator'),
    moduleRow(4, 'cubes', 'WMS', 'WMS', 'DashboardTabNavigator'),
    moduleRow(5, 'shopping-bag', 'Tallex', 'POS', 'POSHome'),
  ],
};
