import { logError } from '@/core/log';

type RowOf<List> = NonNullable<List> extends readonly (infer Row)[] ? Row : never;
type FieldOf<List> = keyof RowOf<List> & string;
type ValueOf<Row, Field> = Field extends keyof Row ? Row[Field] : never;
/** A lookup returns false only for a missing list or record. */
type Lookup<Source, Found> = Source extends object ? Found : false;
type Rows = readonly object[] | null | undefined;

function orFalse<Result>(look: () => Result): Result | false {
  try {
    return look();
  } catch (error) {
    logError(error, 'Lookup');
    return false;
  }
}

type Row = Record<string, unknown>;

/** Position of the last row whose field is strictly the value, -1 without one. Throws where there is no list. */
function lastPosition(list: Rows, field: string, value: unknown): number {
  let position = -1;
  (list as readonly Row[]).forEach((row, index) => {
    if (row[field] === value) {
      position = index;
    }
  });
  return position;
}

function lastRow(list: Rows, field: string, value: unknown): Row | undefined {
  const position = lastPosition(list, field, value);
  return (list as readonly Row[])[position];
}

function lastField(list: Rows, matched: string, value: unknown, wanted: string, fallback: unknown) {
  return orFalse(() => {
    const row = lastRow(list, matched, value);
    return row ? row[wanted] : fallback;
  });
}

/** The name of the row with this id, "" without one. The number 5 never finds the text "5". */
export function GetCorrespondingName<const List extends Rows, Field extends FieldOf<List> | 'name' = 'name'>(
  list: List,
  id: unknown,
  idField: FieldOf<List> | 'id' = 'id',
  nameField: Field | 'name' = 'name',
) {
  return lastField(list, idField, id, nameField, '') as Lookup<List, ValueOf<RowOf<List>, Field> | ''>;
}

/** The id of the row with this name, 0 without one. */
export function GetCorrespondingId<const List extends Rows, Field extends FieldOf<List> | 'id' = 'id'>(
  list: List,
  name: unknown,
  idField: Field | 'id' = 'id',
  nameField: FieldOf<List> | 'name' = 'name',
) {
  return lastField(list, nameField, name, idField, 0) as Lookup<List, ValueOf<RowOf<List>, Field> | 0>;
}

/** Any field of the row with this id. */
export function GetCorrespondingFieldValue<
  const List extends Rows,
  Field extends FieldOf<List> | 'name' = 'name',
  Fallback = '',
>(
  list: List,
  id: unknown,
  idField: FieldOf<List> | 'id' = 'id',
  field: Field | 'name' = 'name',
  fallback: Fallback | '' = '',
) {
  return lastField(list, idField, id, field, fallback) as Lookup<List, ValueOf<RowOf<List>, Field> | Fallback>;
}

/** The row with this id, "" without one. */
export function GetCorrespondingObject<const List extends Rows>(
  list: List,
  id: unknown,
  idField: FieldOf<List> | 'id' = 'id',
) {
  return orFalse(() => lastRow(list, idField, id) ?? '') as Lookup<List, RowOf<List> | ''>;
}

/** The position of the row with this id, -1 without one. */
export function GetCorrespondingIndex<const List extends Rows>(
  list: List,
  id: unknown,
  idField: FieldOf<List> | 'id' = 'id',
) {
  return orFalse(() => lastPosition(list, idField, id)) as Lookup<List, number>;
}

/** The last name under which a record holds the value, "" without one: an enum's number back to its name. */
export function GetCorrespondingKey<Source extends object | null | undefined>(record: Source, value: unknown) {
  return orFalse(() => Object.entries(record as object).findLast(([, held]) => held === value)?.[0] ?? '') as Lookup<
    Source,
    (keyof Source & string) | ''
  >;
}

export function GetJsonObjectKeys(record: object): string[] | false {
  return orFalse(() => Object.keys(record));
}

export function GetJsonObjectValues<Value>(record: Record<string, Value>): Value[] | false {
  return orFalse(() => Object.values(record));
}

export function GetJsonObjectKeysValues<Value>(mode: 'keys' | 'values' | 'both', record: Record<string, Value>) {
  return orFalse(() => {
    const parts = { keys: Object.keys(record), values: Object.values(record) };
    const byMode = { keys: { keys: parts.keys }, values: { values: parts.values }, both: parts };
    return byMode[mode] as { keys?: string[]; values?: Value[] };
  });
}

/** {id, name} rows of a record keyed by numbers, or of a bare list of names. */
export function ConvertEnumToObjectArray<Name>(record: Record<number, Name> | readonly Name[]) {
  return orFalse(() =>
    Object.entries(record).map(([key, name]) => ({ id: Number.parseInt(key, 10), name: name as Name })),
  );
}
