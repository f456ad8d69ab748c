import type { LocalStore } from './localStore';
import { type StoredKey, secretKey } from './storedKeys';

export const localStore: LocalStore = {
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, text) => localStorage.setItem(key, text),
  setItems: async (values) => {
    for (const [key, text] of Object.entries(values)) {
      localStorage.setItem(key, text);
    }
  },
  getAllKeys: async () => Object.keys(localStorage).filter((key) => key !== secretKey) as StoredKey[],
  clear: async () => localStorage.clear(),
};
