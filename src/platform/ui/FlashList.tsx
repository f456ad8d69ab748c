// Every virtualised list comes from here, because the browser's needs help behind another screen.
export { FlashList, type FlashListRef } from '@shopify/flash-list';
