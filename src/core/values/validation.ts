import { logError } from '@/core/log';
import { readDate } from './dates';

const isFilled = (value: unknown) => (typeof value === 'string' || Array.isArray(value)) && value.length > 0;
const isPresent = (value: unknown) => value !== undefined && value !== null;
const isNumeric = (value: unknown) => isPresent(value) && !Number.isNaN(Number(value));

const checks = {
  /** One of the record's field names. */
  Field: (value, record) => Object.keys(record).some((name) => name === value),
  /** Readable as a date; a missing value means now and passes. */
  Date: (value) => readDate(value).isValid(),
  /** A text or a list that isn't empty. */
  String: isFilled,
  StringD: isPresent,
  /** Converts to a number and isn't 0. The texts "0" and "" pass: only a numeric 0 fails. */
  Number: (value) => isNumeric(value) && value !== 0,
  NumberD: isNumeric,
  /** A text that is a number and nothing else. */
  NumberString: (value) => isFilled(value) && isNumeric(value) && !Number.isNaN(Number.parseFloat(String(value))),
  /** Anything that is there. */
  Array: isPresent,
  ArrayD: isPresent,
  /** A record with at least one field, fit to be sent as JSON. */
  Object: (value) =>
    isPresent(value) &&
    !isFilled(value) &&
    Object.keys(value as object).length > 0 &&
    JSON.stringify(value) !== undefined,
} satisfies Record<string, (value: unknown, record: object) => boolean>;

/** Checks whether a value from the backend or a form is valid as the given kind. */
export function CheckForValidation(kind: keyof typeof checks, value?: unknown, record: object = {}): boolean {
  try {
    return Object.hasOwn(checks, kind) && checks[kind](value, record);
  } catch (error) {
    logError(error, 'CheckForValidation');
    return false;
  }
}
