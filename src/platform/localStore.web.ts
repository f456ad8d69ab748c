import type { LocalStore } from './localStore';

const secretKey = 'SessionToken';

export const localStore: LocalStore = {
  getItem: async (key) => localStorage.getItem(key),
  setItem: async (key, text) => localStorage.setItem(key, text),
  multiSet: async (pairs) => {
    for (const [key, text] of pairs) {
      localStorage.setItem(key, text);
    }
  },
  removeItem: async (key) => localStorage.removeItem(key),
  getAllKeys: async () => Object.keys(localStorage).filter((key) => key !== secretKey),
  clear: async () => localStorage.clear(),
};
