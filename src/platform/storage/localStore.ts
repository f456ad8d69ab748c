import AsyncStorage from '@react-native-async-storage/async-storage';
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { type StoredKey, secretKey } from './storedKeys';

export type StoredValues = Partial<Record<StoredKey, string>>;
export type LocalStore = typeof localStore;

/** Texts that outlive the app's process. An empty text means "reset". */
export const localStore = {
  async getItem(key: StoredKey): Promise<string | null> {
    return (await (key === secretKey ? getItemAsync(key) : AsyncStorage.getItem(key))) ?? null;
  },

  async setItem(key: StoredKey, text: string): Promise<void> {
    await (key === secretKey ? setItemAsync(key, text) : AsyncStorage.setItem(key, text));
  },

  /** The token is written first: if that fails, a new tenant's address is never stored next to the old token. */
  async setItems(values: StoredValues): Promise<void> {
    const token = values[secretKey];
    if (token !== undefined) await setItemAsync(secretKey, token);
    const plain = Object.entries(values).filter(([key]) => key !== secretKey);
    // AsyncStorage throws on an empty list.
    if (plain.length > 0) await AsyncStorage.multiSet(plain);
  },

  async getAllKeys(): Promise<StoredKey[]> {
    return [...(await AsyncStorage.getAllKeys())] as StoredKey[];
  },

  async clear(): Promise<void> {
    await Promise.all([AsyncStorage.clear(), deleteItemAsync(secretKey)]);
  },
};
