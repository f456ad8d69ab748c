import { logError } from '@/core/log';
import * as s from '@/core/values/shape';
import { isWebAddress, originOf } from '@/platform/links';
import { localStore } from '@/platform/storage/localStore';
import { readStoredJSON } from './stored';

/** The tenant's web portal. */
export type Portal = {
  brandUrl: string;
  /** As stored; to open it, use `signInAddress`. */
  loginUrl: string;
  /** Only pages of these origins may use the app's services or receive its messages. */
  origins: readonly string[];
};

/** An address without its host, query and hash. */
export const pathOf = (address: string) => address.replace(/^https?:\/\/[^/?#]*|[?#].*/gi, '');

export const originsOf = (...addresses: string[]) => addresses.flatMap((address) => originOf(address) ?? []);

const redirects = s.list(s.text);

/** An address that can't be read counts as empty. */
export async function readPortal(): Promise<Portal> {
  const read = async (key: 'BrandUrl' | 'LogInUrl') =>
    (await localStore.getItem(key).catch((error) => logError(error, key))) ?? '';
  const [brandUrl, loginUrl, kept] = await Promise.all([
    read('BrandUrl'),
    read('LogInUrl'),
    readStoredJSON('PortalRedirects', redirects),
  ]);
  return { brandUrl, loginUrl, origins: [...originsOf(brandUrl, loginUrl), ...kept] };
}

/** The portal's sign-in page, which may be stored as a path below the base address. '' when it has none. */
export const signInAddress = ({ brandUrl, loginUrl }: Portal) =>
  loginUrl && !isWebAddress(loginUrl) ? brandUrl + loginUrl : loginUrl;

/** Whether both are the same page, although the hosts may differ, as acme.com and www.acme.com do. */
export function isSamePage(one: string, other: string) {
  const [path, otherPath] = [one, other].map((address) => pathOf(address).replace(/\/$/, ''));
  return path === otherPath;
}

/**
 * The origins to trust because an address of the portal has led to `landing`. The company vouches for its sign-in page,
 * but a module can lead to an outside site.
 */
export function redirectOf(portal: Portal, address: string, landing: string) {
  const isTrusted = [landing, signInAddress(portal) || portal.brandUrl].some((page) => isSamePage(address, page));
  return isTrusted ? originsOf(landing).filter((origin) => origin.startsWith('https:')) : [];
}

/** Trusts them until the device is bound anew. */
export async function keepRedirect(origins: readonly string[]) {
  const kept = await readStoredJSON('PortalRedirects', redirects);
  const text = JSON.stringify([...new Set([...kept, ...origins])]);
  await localStore.setItem('PortalRedirects', text).catch((error) => logError(error, 'PortalRedirects'));
}

/** Whether a page, or the sender of a message, is of one of these origins. */
export const isFrom = (origins: readonly string[], address: string) => origins.includes(originOf(address) ?? '');
