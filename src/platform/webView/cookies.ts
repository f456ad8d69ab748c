// React Native exports this module but leaves it out of its types.
const { Networking } = require('react-native') as { Networking: { clearCookies(done: () => void): void } };

/** Clears the cookie jar that web views and requests share. Never settles on a device without a web view. */
export function clearCookies(): Promise<void> {
  return new Promise((resolve) => Networking.clearCookies(() => resolve()));
}
