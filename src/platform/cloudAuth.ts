import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import type { FirebaseApp } from 'firebase/app';
import * as firebaseAuth from 'firebase/auth';
import { type Auth, initializeAuth, type Persistence, type ReactNativeAsyncStorage } from 'firebase/auth';

// The package's types leave out what its React Native build alone has.
const { getReactNativePersistence } = firebaseAuth as unknown as {
  getReactNativePersistence(storage: ReactNativeAsyncStorage): Persistence;
};

const keyOf = (name: string) => name.replace(/[^\w.-]/g, '_');

/** Keeps the device's sign-in to the cloud project in the secure store, so that each start needn't make a new user. */
export function startCloudAuth(app: FirebaseApp): Auth {
  return initializeAuth(app, {
    persistence: getReactNativePersistence({
      getItem: (name) => getItemAsync(keyOf(name)),
      setItem: (name, text) => setItemAsync(keyOf(name), text),
      removeItem: (name) => deleteItemAsync(keyOf(name)),
    }),
  });
}
