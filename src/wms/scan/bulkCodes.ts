/** Only commas separate codes: two that a line break separates are joined. */
export const bulkCodes = (text: string) =>
  text
    .replace(/[\r\n]/g, '')
    .split(',')
    .map((code) => code.trim())
    .filter(Boolean);
