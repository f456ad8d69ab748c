import type * as Native from './cookies';

/** A page reaches only its own host's cookies, and none that are HttpOnly. Insecure origins have no cookie store. */
export const clearCookies: typeof Native.clearCookies = async () => {
  if (!('cookieStore' in globalThis)) return;
  const cookies = await cookieStore.getAll();
  await Promise.all(cookies.map(({ name = '' }) => cookieStore.delete(name)));
};
