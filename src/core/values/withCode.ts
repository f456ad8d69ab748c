/** A store as lists show it: "Bandra West(DV109)", or whichever of the two there is. */
export const withCode = (name: string, code = '') => (name && code ? `${name}(${code})` : name || code);
