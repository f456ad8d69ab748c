import { log, logError } from '@/core/log';
import { isRecord } from '@/core/values/shape';
import { originOf } from '@/platform/links';
import { localStore } from '@/platform/storage/localStore';
import { readMessage } from '@/platform/webView/pageText';
import { settings } from '@/settings';

/** The tenant's web portal. */
export type Portal = {
  brandUrl: string;
  loginUrl: string;
  /** Only pages of these origins may use the app's services or receive its messages. */
  origins: string[];
};

export function portalOf(brandUrl: string, loginUrl: string, otherHosts = settings.portalOrigins): Portal {
  const origins = [brandUrl, loginUrl, ...otherHosts].flatMap((address) => originOf(address) ?? []);
  return { brandUrl, loginUrl, origins: [...new Set(origins)] };
}

/** An address that can't be read counts as empty. */
export async function readPortal(): Promise<Portal> {
  const read = async (key: 'BrandUrl' | 'LogInUrl') =>
    (await localStore.getItem(key).catch((error) => logError(error, key))) ?? '';
  return portalOf(...(await Promise.all([read('BrandUrl'), read('LogInUrl')])));
}

/** Whether a page's address or origin belongs to the portal. */
export const isPortalPage = ({ origins }: Portal, address: string) => origins.includes(originOf(address) ?? '');

/** Logs a refusal, which is the only sign that a portal has a host missing from the settings. */
export function acceptsSender(portal: Portal, sender: string) {
  const isAccepted = isPortalPage(portal, sender);
  if (!isAccepted) log('Ignored a page message from', originOf(sender) ?? 'no origin');
  return isAccepted;
}

/** The JSON object that a portal page posted. Undefined for any other text or sender. */
export function portalMessage(portal: Portal, text: string, sender: string) {
  const message = acceptsSender(portal, sender) ? readMessage(text) : undefined;
  return isRecord(message) ? message : undefined;
}
