/** Makes a name from outside safe: the file stays in its folder, isn't hidden, and Android accepts the name. */
export function safeFileName(text: string) {
  return text.replace(/["*/:<>?|\\#%\p{Cc}]/gu, '').replace(/^[.\s]+/, '') || 'file';
}
