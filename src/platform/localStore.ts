import AsyncStorage from '@react-native-async-storage/async-storage';
import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

/** Lies in the device's secure store, and is no part of `getAllKeys`, so that no dump of the store holds it. */
const secretKey = 'SessionToken';

export type LocalStore = typeof localStore;

/** Texts that outlive the app's process. An empty text means "reset". */
export const localStore = {
  async getItem(key: string): Promise<string | null> {
    return (await (key === secretKey ? getItemAsync(key) : AsyncStorage.getItem(key))) ?? null;
  },

  async setItem(key: string, text: string): Promise<void> {
    await (key === secretKey ? setItemAsync(key, text) : AsyncStorage.setItem(key, text));
  },

  async multiSet(pairs: readonly (readonly [key: string, text: string])[]): Promise<void> {
    const secrets = pairs.filter(([key]) => key === secretKey);
    const others = pairs.filter(([key]) => key !== secretKey).map(([key, text]): [string, string] => [key, text]);
    await Promise.all([AsyncStorage.multiSet(others), ...secrets.map(([key, text]) => setItemAsync(key, text))]);
  },

  async removeItem(key: string): Promise<void> {
    await (key === secretKey ? deleteItemAsync(key) : AsyncStorage.removeItem(key));
  },

  async getAllKeys(): Promise<string[]> {
    return [...(await AsyncStorage.getAllKeys())];
  },

  async clear(): Promise<void> {
    await Promise.all([AsyncStorage.clear(), deleteItemAsync(secretKey)]);
  },
};
