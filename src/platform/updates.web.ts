import type { Updates } from './updates';

/** A page is always the newest when it loads. */
export const updates: Updates = {
  check: async () => undefined,
  download: async () => false,
  restart: async () => {},
  running: () => ({}),
  pending: () => undefined,
  latest: () => undefined,
};
