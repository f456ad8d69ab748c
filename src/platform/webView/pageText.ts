const unsafe: Record<string, string> = { '<': '\\u003c', '\u2028': '\\u2028', '\u2029': '\\u2029' };

/** Serialises a value as a script literal that its content can't break out of. */
export function scriptJson(value: unknown): string {
  return (JSON.stringify(value) ?? 'null').replace(/[<\u2028\u2029]/g, (character) => unsafe[character] ?? '');
}

/**
 * Limits a script to pages of these origins whose path begins with `path`. The page may change before a script reaches
 * it, so the check runs there. It uses only `location` and operators: a page can replace any built-in function, but not
 * those.
 */
export function onlyOn(origins: readonly string[], script: string, path = '/'): string {
  const isAllowed = origins.map((origin) => `location.origin === ${scriptJson(origin)}`).join(' || ') || 'false';
  // "/app0" is the first text after all those that begin with "/app/".
  const end = path.slice(0, -1) + String.fromCharCode(path.charCodeAt(path.length - 1) + 1);
  const isBelow = `location.pathname >= ${scriptJson(path)} && location.pathname < ${scriptJson(end)}`;
  return `if ((${isAllowed}) && ${isBelow}) { ${script} }`;
}

/** Parses a page's message; undefined if it isn't JSON. */
export function readMessage(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** Escapes a text for HTML. */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>"]/g, (character) => entities[character] ?? '');
}
