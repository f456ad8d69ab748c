/** A store as lists show it: "Bandra West(DV109)", or the name alone where there is no code. */
export const withCode = (name: string, code: string | undefined) => (code ? `${name}(${code})` : name);
