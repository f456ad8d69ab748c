import { logError } from '@/core/log';

/** Base64 of the Base64 of the text's UTF-8 bytes. */
export function GetEncodeString(text: string): string {
  try {
    const bytes = Array.from(new TextEncoder().encode(text), (byte) => String.fromCharCode(byte));
    return btoa(btoa(bytes.join('')));
  } catch (error) {
    logError(error, 'GetEncodeString');
    return '';
  }
}

/** Decodes the configuration's values, which are ASCII: the top bit of every byte is dropped. */
export function GetDecodeString<Value>(text: Value): Value | string {
  if (typeof text !== 'string' || text === '') {
    return text;
  }
  try {
    return to7Bit(atob(to7Bit(atob(text))));
  } catch (error) {
    logError(error, 'GetDecodeString');
    return '';
  }
}

const to7Bit = (text: string) => Array.from(text, (char) => String.fromCharCode(char.charCodeAt(0) & 0x7f)).join('');
