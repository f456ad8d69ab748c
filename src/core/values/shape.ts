import { ungrouped } from './numbers';

/**
 * Declares what a response holds, once, for both the compiler and the run time. The backend sends null for any text or
 * list and numbers as text, so a shape converts and never rejects. Fields that aren't declared stay as they are.
 *
 *     import * as s from './shape';
 *     const shipment = s.record({ number: s.text, boxes: s.number, legs: s.list({ city: s.text }) });
 *     type Shipment = s.Of<typeof shipment>;
 */
export type Shape<Value> = (value: unknown) => Value;

export type Fields = { readonly [name: string]: Declaration };

/** A shape, or plain fields as shorthand for `record(fields)`. */
export type Declaration = Shape<unknown> | Fields;

export type Of<Declared> =
  Declared extends Shape<infer Value> ? Value : { -readonly [Name in keyof Declared]: Of<Declared[Name]> };

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const text: Shape<string> = (value) =>
  typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean' ? String(value) : '';

export const number: Shape<number> = (value) => {
  const parsed = typeof value === 'string' ? Number(ungrouped(value)) : typeof value === 'object' ? 0 : Number(value);
  return Number.isFinite(parsed) ? parsed : 0;
};

/** True for true, "true" and any number but 0. */
export const boolean: Shape<boolean> = (value) => text(value).trim().toLowerCase() === 'true' || number(value) !== 0;

/** For a value that is only passed on. */
export const unknown: Shape<unknown> = (value) => value;

/** Turns a declaration into its shape. */
export function from<Declared extends Declaration>(declared: Declared) {
  return (typeof declared === 'function' ? declared : record(declared)) as Shape<Of<Declared>>;
}

/** Null rows are dropped. */
export function list<Row extends Declaration>(row: Row): Shape<Of<Row>[]> {
  const read = from(row);
  return (value) => (Array.isArray(value) ? value.filter(isPresent).map((entry) => read(entry)) : []);
}

/** A record whose keys are data, such as days. */
export function dictionary<Entry extends Declaration>(entry: Entry): Shape<Record<string, Of<Entry>>> {
  const read = from(entry);
  return (value) =>
    Object.fromEntries(Object.entries(isRecord(value) ? value : {}).map(([key, one]) => [key, read(one)]));
}

/** For a value whose absence means something other than empty: null and missing become undefined. */
export function optional<Declared extends Declaration>(declared: Declared): Shape<Of<Declared> | undefined> {
  const read = from(declared);
  return (value) => (isPresent(value) ? read(value) : undefined);
}

export function record<Declared extends Fields>(fields: Declared): Shape<Of<Declared>> {
  return convertFields(fields, () => true) as Shape<Of<Declared>>;
}

/**
 * A record that goes back to the backend: its nulls stay null and its missing fields stay missing. This holds for one
 * level, so declare nested records and rows with `roundTrip` too.
 */
export function roundTrip<Declared extends Fields>(fields: Declared) {
  return convertFields(fields, isPresent) as Shape<{ -readonly [Name in keyof Declared]?: Of<Declared[Name]> | null }>;
}

const isPresent = (value: unknown) => value !== null && value !== undefined;

function convertFields(fields: Fields, converts: (value: unknown) => boolean): Shape<object> {
  const readers = Object.entries(fields).map(([name, declared]): [string, Shape<unknown>] => [name, from(declared)]);
  return (value) => {
    const converted = isRecord(value) ? { ...value } : {};
    for (const [name, read] of readers) {
      if (converts(converted[name])) converted[name] = read(converted[name]);
    }
    return converted;
  };
}
