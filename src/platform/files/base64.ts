/** A file's content as Base64 text. */
export function base64Of(content: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
}

export const bytesOf = (base64: string) => Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));

export const isPdfContent = (base64: string) => atob(base64.slice(0, 8)).startsWith('%PDF');

/** How the Base64 of each kind of picture begins. */
const pictureSignatures = {
  'image/jpeg': /^\/9j\//,
  'image/png': /^iVBORw0KGg/,
  'image/gif': /^R0lGOD/,
  'image/webp': /^UklGR.{7}RUJQ/,
  'image/svg+xml': /^PHN2Z/,
};

/** The MIME type of a picture, by its first bytes; undefined for any other content. */
export const pictureTypeOf = (base64: string) =>
  Object.entries(pictureSignatures).find(([, signature]) => signature.test(base64))?.[0];
