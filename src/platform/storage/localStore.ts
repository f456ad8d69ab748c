import AsyncStorage from '@react-native-async-storage/async-storage';
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { logError } from '@/core/log';
import { type StoredKey, secretKey } from './storedKeys';

export type StoredValues = Partial<Record<StoredKey, string>>;
export type LocalStore = typeof localStore;

/** The session token, once it was read or written. A cheap phone's key store may fail: it then lasts until the app ends. */
let token: Promise<string | null> | undefined;

function readToken() {
  token ??= getItemAsync(secretKey);
  return token;
}

async function writeToken(text: string) {
  // This works without the key store: an old token never comes back, perhaps next to another tenant's address.
  await deleteItemAsync(secretKey);
  token = Promise.resolve(text);
  if (text) await setItemAsync(secretKey, text).catch((error) => logError(error, secretKey));
}

/** Texts that outlive the app's process. An empty text means "reset". */
export const localStore = {
  async getItem(key: StoredKey): Promise<string | null> {
    if (key === secretKey) return readToken();
    // Unlike `getItem`, this makes one read of all that begin together.
    const [[, text] = []] = await AsyncStorage.multiGet([key]);
    return text ?? null;
  },

  async setItem(key: StoredKey, text: string): Promise<void> {
    await (key === secretKey ? writeToken(text) : AsyncStorage.setItem(key, text));
  },

  /** The token comes first: if the old one stays, no new tenant's address is stored next to it. */
  async setItems(values: StoredValues): Promise<void> {
    const text = values[secretKey];
    if (text !== undefined) await writeToken(text);
    const plain = Object.entries(values).filter(([key]) => key !== secretKey);
    // AsyncStorage throws on an empty list.
    if (plain.length > 0) await AsyncStorage.multiSet(plain);
  },

  async getAllKeys(): Promise<StoredKey[]> {
    return [...(await AsyncStorage.getAllKeys())] as StoredKey[];
  },

  async clear(): Promise<void> {
    await Promise.all([AsyncStorage.clear(), writeToken('')]);
  },
};
