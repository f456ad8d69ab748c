export type Value = string | number | boolean | null | { [key: string]: Value };

/** The content of the realtime database. Modules write their initial data here. */
let root: Value = {};

export const keysOf = (path: string) => path.split('/').filter(Boolean);
export const isTree = (value: Value | undefined) => typeof value === 'object' && value !== null;

export const readTree = (path: string) =>
  keysOf(path).reduce<Value>((value, key) => (isTree(value) ? (value[key] ?? null) : null), root);

export function writeTree(path: string, value: Value) {
  root = put(root, keysOf(path), value) ?? {};
}

function put(value: Value, [key, ...deeper]: string[], change: Value): Value {
  if (key === undefined) return change;
  const { [key]: old = null, ...others } = isTree(value) ? value : {};
  const changed = put(old, deeper, change);
  const tree = changed === null ? others : { ...others, [key]: changed };
  return Object.keys(tree).length ? tree : null;
}

const keyDigits = '-0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz';

/** A key that sorts among the SDK's push keys, which start with the time as eight digits of base 64. */
export const pushKey = (time: number) =>
  Array.from({ length: 8 }, (_, place) => keyDigits[Math.floor(time / 64 ** (7 - place)) % 64])
    .join('')
    .padEnd(20, '0');
