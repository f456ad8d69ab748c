/*
 * Describes the shop's menu and banner rows as the backend sends them, and derives the types from
 * those shapes. Both kinds of row include the same division fields, so either can be passed on as
 * a `ProductDivision`.
 */
import * as s from '@/core/values/shape';

/** The products behind a link or a banner. These values only go back to the backend. */
const division = {
  product_division_row_ids: s.unknown,
  product_division_type: s.unknown,
  product_division_name: s.unknown,
};

export const topMenuEntry = s.record({
  menu_widget_title: s.text,
  widget_icon_app: s.text,
  horizontal_menu: s.list({
    row_id: s.number,
    horizontal_menu_title: s.text,
    vertical_menu: s.list({ vertical_menu_title: s.text, ...division }),
  }),
});

export const widgetRow = s.record({
  row_type: s.number,
  widget_columns: s.list({
    slider_widget_icon_web: s.text,
    slider_widget_title: s.text,
    slider_widget_sub_title: s.text,
    ...division,
  }),
});

/**
 * Partial, because a caller may have no row ids, as when the whole catalogue is listed.
 */
export type ProductDivision = Partial<s.Of<typeof division>>;
export type TopMenuEntry = s.Of<typeof topMenuEntry>;
/**
 * Derived by indexing, so a field added to the shape above reaches these types by itself.
 */
export type HorizontalMenuEntry = TopMenuEntry['horizontal_menu'][number];
export type VerticalMenuEntry = HorizontalMenuEntry['vertical_menu'][number];
export type WidgetRow = s.Of<typeof widgetRow>;
export type WidgetColumn = WidgetRow['widget_columns'][number];
