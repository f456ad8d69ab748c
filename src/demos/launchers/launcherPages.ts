/*
 * Holds the data of the launcher: the slides with their tiles, the list that drives the pager, the
 * dock's tiles and the wallpaper setting. Two small builders make the repeated kinds of tile, and
 * shared lists are spread into several slides. Everything is built once when the module loads, and
 * the same tile objects appear on more than one slide, so treat them as read-only.
 */
import type { HomeTile } from '@/core/homes/TileGroup';
import type { Screens } from '@/core/navigation/navigation';
import { settings } from '@/settings';

/**
 * Taken from the route's own parameters, so a flag that the scan screen does not accept fails to
 * compile. NonNullable is there because the parameters may be undefined, and undefined has no flag
 * to look up.
 */
type ScanMode = NonNullable<Screens['BPMScanItemDetails']>['flag'];

/**
 * A tile with a name and an icon but no route.
 */
const placeholder = (name: string, icon: string): HomeTile => ({ name, icon, navigateTo: '' });

/**
 * These tiles share one route and differ in the flag, which tells the scan screen what the scan is
 * for.
 */
const scanner = (name: string, icon: string, flag: ScanMode): HomeTile => ({
  name,
  icon,
  navigateTo: 'BPMScanItemDetails',
  params: { flag },
});

/**
 * Reaches the "Useful Forms" slide directly and the Work, Tools and Leisure slides through
 * otherApps, so one more entry here adds a tile to four slides.
 */
const consumerApps = [
  placeholder('Marketplace', 'storefront-outline'),
  placeholder('Food Delivery', 'fast-food-outline'),
  placeholder('Wallet', 'wallet-outline'),
  placeholder('Pay', 'card-outline'),
  placeholder('My Mobile', 'cellular-outline'),
];

const otherApps = [
  placeholder('Gallery', 'images-outline'),
  placeholder('Meetings', 'videocam-outline'),
  placeholder('Video Calls', 'tv-outline'),
  placeholder('Fashion Shop', 'shirt-outline'),
  placeholder('Grocery Shop', 'basket-outline'),
  placeholder('Book Shop', 'book-outline'),
  ...consumerApps,
];

/**
 * Eleven tiles of its own and the five consumer apps make 16. The Work, Tools and Leisure slides
 * also come to 16, with 5 of their own, 6 from otherApps and the same 5 consumer apps.
 */
const usefulForms: HomeTile[] = [
  {
    name: 'Create Task',
    icon: 'create-outline',
    navigateTo: 'BPMAdminCreateTaskCommonList',
    params: { dataRow: { name: 'Create Task' } },
  },
  { name: 'Create support Ticket', icon: 'ticket-outline', navigateTo: 'BPMAddTicket' },
  { name: 'Customer info', icon: 'person-outline', navigateTo: 'BPMAdminCustomerInfo' },
  { name: 'LOS Form', icon: 'trending-down-outline', navigateTo: 'BPMAdminLOSList' },
  { name: 'Customer Feedback', icon: 'happy-outline', navigateTo: 'BPMAdminFeedbackList' },
  { name: 'My Team', icon: 'people-outline', navigateTo: 'BPMAdminMyTeam' },
  scanner('Product details', 'barcode-outline', 'ProductDetails'),
  scanner('Omni inventory', 'cube-outline', 'OmniInventory'),
  scanner('Block Chain', 'link-outline', 'BlockChain'),
  placeholder('Create Visit', 'walk-outline'),
  { name: 'Feedback', icon: 'chatbox-ellipses-outline', navigateTo: 'FeedbackReview' },
  ...consumerApps,
];

export type Slide = { name: string; data: HomeTile[] };

/**
 * The order here is the order of the pages. Names may repeat, as the first and the last do, so a
 * slide cannot be found by its name.
 */
const allSlides: Slide[] = [
  { name: 'Useful Forms', data: usefulForms },
  {
    name: 'Work',
    data: [
      placeholder('Calendar', 'calendar-outline'),
      placeholder('Notes', 'document-text-outline'),
      placeholder('Files', 'folder-outline'),
      placeholder('Contacts', 'id-card-outline'),
      placeholder('Reminders', 'alarm-outline'),
      ...otherApps,
    ],
  },
  {
    name: 'Tools',
    data: [
      placeholder('Calculator', 'calculator-outline'),
      placeholder('Clock', 'time-outline'),
      placeholder('Camera', 'camera-outline'),
      placeholder('Torch', 'flashlight-outline'),
      placeholder('Settings', 'settings-outline'),
      ...otherApps,
    ],
  },
  {
    name: 'Leisure',
    data: [
      placeholder('Music', 'musical-notes-outline'),
      placeholder('News', 'newspaper-outline'),
      placeholder('Weather', 'partly-sunny-outline'),
      placeholder('Maps', 'map-outline'),
      placeholder('Games', 'game-controller-outline'),
      ...otherApps,
    ],
  },
  { name: 'Useful Forms', data: [] },
];

/**
 * The pager looks its slides up in here by position, so this list and the one below must keep the
 * same order and length. Both come from allSlides, which ensures that.
 */
export const slidesData = { data: allSlides };

/** The pager's pages, each with the position of its slide in `slidesData`. */
export const slides = allSlides.map((_, index) => ({ id: index + 1, index }));

/**
 * May be empty, in which case the launcher draws its pattern instead.
 */
export const backgroundImageUrl = settings.launcherWallpaper;

export const frequentUseData = [
  placeholder('Phone', 'call-outline'),
  placeholder('Browser', 'globe-outline'),
  placeholder('Mail', 'mail-outline'),
  placeholder('Messaging', 'chatbubble-outline'),
];
