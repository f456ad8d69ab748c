import { log } from '@/core/log';
import * as s from '@/core/values/shape';
import { readMessage } from '@/platform/webView/pageText';
import { setElementText } from '../elementScript';

export type ElementCode = { elementId: string; code: string };

/** Runs after every page load and writes all codes so far, so a later code for the same element wins. */
export const afterLoadScript = (codes: readonly ElementCode[]) =>
  [
    'document.body.style.backgroundColor = "white";',
    ...codes.map(({ elementId, code }) => setElementText(elementId, code)),
  ].join('\n');

/** A linked page posts a JSON array: one element names the target of the next codes, any other array is data. */
export function readLinkMessage(text: string): { elementId: string } | { item: unknown[] } | undefined {
  const message = readMessage(text);
  if (Array.isArray(message)) return message.length === 1 ? { elementId: s.text(message[0]) } : { item: message };
  log('Ignored a page message that is not an array');
  return undefined;
}
