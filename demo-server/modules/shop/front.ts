/*
 * Builds the shop's menu and home page once, when the module loads, and returns them to requests
 * that pass the portal check. Menu links and home page columns both carry the fields of division,
 * which name the products they open. Pictures come from the garments and the banner scenes.
 */
import type { Operations } from '../../server/request';
import { type Garment, garmentUrl } from '../catalogue/pictures';
import { brandNames } from '../catalogue/styles';
import { bannerUrl, type SceneName } from './banners';
import { division } from './divisions';
import { requirePortal } from './portal';

/**
 * Makes one link for each name, with that name as its title. A column of the home page instead
 * passes several names to division at once and gets a single link to all of them.
 */
const links = (by: 'category' | 'brand', ...names: string[]) =>
  names.map((name) => ({ vertical_menu_title: name, ...division(by, name) }));

/**
 * Links name whole categories, so Knitwear under Men and under Women opens the same products.
 * Groups appear in the order written here.
 */
const menu: [title: string, icon: Garment, groups: Record<string, ReturnType<typeof links>>][] = [
  [
    'Men',
    ['shirt', 0, 'Blue'],
    {
      Topwear: links('category', 'Shirts', 'T-shirts'),
      Bottomwear: links('category', 'Trousers'),
      Winterwear: links('category', 'Jackets', 'Knitwear'),
    },
  ],
  [
    'Women',
    ['dress', 0, 'Pink'],
    { Clothing: links('category', 'Dresses', 'Skirts', 'Knitwear'), Handbags: links('category', 'Bags') },
  ],
  ['Footwear', ['sneaker', 0, 'Orange'], { Shoes: links('category', 'Footwear') }],
  ['Accessories', ['bag', 0, 'Tan'], { Essentials: links('category', 'Bags', 'Watches', 'Accessories') }],
  ['Brands', ['jacket', 0, 'Navy'], { 'Our brands': links('brand', ...brandNames) }],
];

/**
 * The division's fields are spread into the column itself, not nested under a key.
 */
const column = (scene: SceneName, title: string, subtitle: string | null, products: ReturnType<typeof division>) => ({
  slider_widget_icon_web: bannerUrl(scene),
  slider_widget_title: title,
  slider_widget_sub_title: subtitle,
  ...products,
});

/**
 * The first row uses scenes with text, which are drawn as wide banners with their own caption; the
 * second uses the square tiles. Moving a scene to the other row changes the shape of picture that
 * row gets.
 */
const widgetRows = [
  {
    row_type: 1,
    widget_columns: [
      column('winter', 'The winter edit', null, division('category', 'Jackets', 'Knitwear', 'Trousers', 'Accessories')),
      column('festive', 'Festive favourites', null, division('brand', 'Miravel')),
      column('outdoor', 'Made for the trail', null, division('brand', 'Northpeak')),
    ],
  },
  {
    row_type: 2,
    widget_columns: [
      column('shirts', 'Oxford and linen', 'Shirts', division('category', 'Shirts')),
      column('dresses', 'Day to evening', 'Dresses and skirts', division('category', 'Dresses', 'Skirts')),
      column('tees', 'Everyday cotton', 'T-shirts', division('category', 'T-shirts')),
      column('footwear', 'Street and trail', 'Sneakers', division('category', 'Footwear')),
      column('bags', 'Full-grain leather', 'Bags', division('category', 'Bags')),
      column('watches', 'Field and dress', 'Watches', division('category', 'Watches')),
    ],
  },
];

/**
 * Row ids combine both positions: the second group of the second menu gets 1 * 10 + 1 + 1 = 12.
 * They stay unique as long as no menu has more than ten groups.
 */
export const topMenu = menu.map(([title, icon, groups], position) => ({
  menu_widget_title: title,
  widget_icon_app: garmentUrl(icon),
  horizontal_menu: Object.entries(groups).map(([name, vertical_menu], index) => ({
    row_id: position * 10 + index + 1,
    horizontal_menu_title: name,
    vertical_menu,
  })),
}));

export const frontOperations: Operations = {
  get_top_widget_menu_by_app_type(request) {
    // Called just for its refusal; the portal it returns isn't needed, as the menu is the same for
    // every request that passes.
    requirePortal(request.parameter);
    return { top_menu: topMenu };
  },
  get_ecom_home_page_data_for_app(request) {
    requirePortal(request.parameter);
    return { widget_rows: widgetRows };
  },
};
