import { log, logError } from '@/core/log';
import { endSessionWork } from '@/core/session/lifetime';
import { GetGlobalConstants } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { localStore } from '@/platform/storage/localStore';
import { saysExpired } from './result';

/**
 * Takes responses to requests of the current session only. Without a token they say nothing: a web tenant's user is
 * signed in on the portal's page alone.
 */
export function endSessionIfExpired(body: unknown) {
  const { ApiTokenValue: token } = GetGlobalConstants();
  if (saysExpired(body) && token) handleSessionExpiry(token);
}

let lastExpired = '';

/** However many requests come back expired together, the user is signed out once. */
function handleSessionExpiry(token: string) {
  if (token === lastExpired) return;
  lastExpired = token;
  endSessionWork();
  setTimeout(() => {
    lastExpired = '';
  }, 2000);
  const text = 'Session has been expired';
  toast(text, { long: true });
  log(text);
  logOutF();
}

function signOutUnasked() {
  // A sign-out asks while work is pending, and some may have begun since the session expired.
  endSessionWork();
  return GetGlobalConstants().SignOutF();
}

/** Forgets the session token, then shows the sign-in. */
export async function logOutF() {
  for (const step of [() => localStore.setItem('SessionToken', ''), signOutUnasked]) {
    try {
      await step();
    } catch (error) {
      logError(error, 'logOutF');
    }
  }
  return true;
}
