import { Linking } from 'react-native';
import { logError } from '@/core/log';

const opened = /^(https?|market|tel|mailto|sms|geo|whatsapp|upi):/i;

/** Whether an address from outside may be shown: no file of the device, no script. */
export const isWebAddress = (address = '') => /^https?:\/\//i.test(address);

/** Scheme, host and port of an http(s) address, as a page's `location.origin` has them. Undefined for any other. */
export function originOf(address: string): string | undefined {
  try {
    return isWebAddress(address) ? new URL(address.toLowerCase()).origin : undefined;
  } catch {
    return undefined;
  }
}

/** Opens a web page, the store, a mail, a map or a payment in the app made for it. False when the device has none. */
export async function openAddress(address: string): Promise<boolean> {
  if (!opened.test(address)) {
    return false;
  }
  try {
    await Linking.openURL(address);
    return true;
  } catch (error) {
    logError(error, "Can't open address");
    return false;
  }
}

/** Opens the dialler with the number entered. */
export function phoneCall(number: string): Promise<boolean> {
  return openAddress(`tel:${number.replace(/[^\d+*#,;]/g, '').replaceAll('#', '%23')}`);
}
