import { isWebAddress } from '@/platform/links';

type Page = {
  sandboxed: boolean;
  /** The page's own address is still loading, so a navigation is its redirect. */
  isOpening: boolean;
};

/** Whether a web view may load an address itself. Whatever it may not goes to `openAddress` and its allow list. */
export function loadsInPlace(address: string, { sandboxed, isOpening }: Page) {
  // Android also reports the frames within a page, unless they are http(s).
  if (/^(about|data|blob):/i.test(address)) return true;
  return isWebAddress(address) && (!sandboxed || isOpening);
}
