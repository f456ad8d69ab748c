import { log, logError } from '@/core/log';
import type * as s from '@/core/values/shape';
import { localStore, type StoredValues } from '@/platform/storage/localStore';
import type { StoredKey } from '@/platform/storage/storedKeys';

/** Reads stored JSON through its shape. A value that is absent, reset or unreadable gives the shape's empty value. */
export async function readStoredJSON<Value>(key: StoredKey, shape: s.Shape<Value>): Promise<Value> {
  try {
    return shape(JSON.parse((await localStore.getItem(key)) || 'null'));
  } catch (error) {
    logError(error, key);
    return shape(null);
  }
}

/** The values that reset these keys, for a write that also sets others. */
export const emptied = (keys: readonly StoredKey[]): StoredValues => Object.fromEntries(keys.map((key) => [key, '']));

/** Empties a stored value. The key stays; readers take "" for a value that was never set. */
export function ResetAsyncField(key: StoredKey): Promise<boolean> {
  return MultiResetAsyncField([key]);
}

/** Empties several stored values in one call. */
export async function MultiResetAsyncField(keys: readonly StoredKey[]): Promise<boolean> {
  try {
    await localStore.setItems(emptied(keys));
    return true;
  } catch (error) {
    logError(error, 'MultiResetAsyncField');
    return false;
  }
}

export async function clearAsyncStorage(): Promise<void> {
  try {
    await localStore.clear();
  } catch (error) {
    logError(error, 'Error clearing app data.');
  }
}

/** What may be read in a log. The other entries hold tokens, or records that carry one. */
const loggable = new Set<StoredKey>([
  'AppType',
  'BrandUrl',
  'DBName',
  'HasHandScanner',
  'InterfaceType',
  'IsScanDevice',
  'LogInUrl',
  'OAuth',
  'PortalRedirects',
  'ServerURL',
  'SubDomain',
  'ThemeColor',
]);

/** Writes what the device stores to the log; of private entries only their length. */
export async function asyncStorageJSON(): Promise<void> {
  try {
    const keys = await localStore.getAllKeys();
    const texts = await Promise.all(keys.map((key) => localStore.getItem(key)));
    keys.forEach((key, index) => {
      const text = texts[index] ?? '';
      log(key, loggable.has(key) ? text : `(${text.length} characters)`);
    });
  } catch (error) {
    logError(error, 'asyncStorageJSON');
  }
}

/** The stored text, undefined where there never was one, false where the store fails. */
async function stored(key: StoredKey): Promise<string | undefined | false> {
  try {
    return (await localStore.getItem(key)) ?? undefined;
  } catch (error) {
    logError(error, key);
    return false;
  }
}

/** The device's token for push messages. */
export const GetDeviceIdF = () => stored('FirebaseDID');

export const GetAuthTokenF = () => stored('SessionToken');
