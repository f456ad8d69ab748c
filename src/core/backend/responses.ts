import * as s from '@/core/values/shape';
import type { Reader } from './requests';
import { type APICallResult, type Failure, failure, isSuccess, mapResult, success } from './result';

/** One page of a list, or why there is none. Without a total, the list goes on while its pages are full. */
export type PageOf<Row> = { rows: Row[]; total?: number } | PageFailure;

/** `reason` is for people; what happened is told by the cause. */
export type PageFailure = { failed: Failure['cause']; reason: string };

export const pageFailure = ({ cause, StatusMessage }: Failure, reason = StatusMessage): PageFailure => ({
  failed: cause,
  reason,
});

/** The usual response: fields next to `api_status_id`. */
export function envelope<Declared extends s.Declaration>(declared: Declared): Reader<APICallResult<s.Of<Declared>>> {
  const read = s.from(declared);
  return (result) => mapResult(result, read);
}

/** A record that may come with or without the envelope. */
export function anyRecord<Declared extends s.Declaration>(declared: Declared): Reader<APICallResult<s.Of<Declared>>> {
  const read = s.from(declared);
  return (result) =>
    isBare(result) && s.isRecord(result.Response) ? success(read(result.Response)) : mapResult(result, read);
}

/** For a write whose response nobody relies on: whatever isn't a refusal is a success. */
export const anyResponse: Reader<APICallResult<undefined>> = (result) =>
  isSuccess(result) || isBare(result) ? success(undefined) : result;

/** A list without an envelope, as the status operations send it; null is an empty one. Anything else is a failure. */
export function bareList<Row extends s.Declaration>(row: Row): Reader<APICallResult<s.Of<Row>[]>> {
  const read = s.list(row);
  return (result) => {
    if (isBare(result) && (result.Response === null || Array.isArray(result.Response))) {
      return success(read(result.Response));
    }
    return isSuccess(result) ? failure('unrecognised') : result;
  };
}

/** A whole list in one field of the envelope. */
export function listUnder<Row extends s.Declaration>(key: string, row: Row): Reader<APICallResult<s.Of<Row>[]>> {
  const read = s.list(row);
  return (result) => {
    if (!isSuccess(result)) return result;
    const rows = fieldOf(result, key) ?? [];
    return Array.isArray(rows) ? success(read(rows), result.StatusMessage) : failure('unrecognised');
  };
}

/** The whole list of a `get_dropdown_*` operation. */
export const dropdown = <Row extends s.Declaration>(row: Row) => listUnder('list_model', row);

/** One page of rows, and the total where the operation sends one. */
export function pageOf<Row extends s.Declaration>(
  row: Row,
  rowsKey = 'Data',
  totalKey = 'total_count',
): Reader<PageOf<s.Of<Row>>> {
  const readRows = listUnder(rowsKey, row);
  return (result) => {
    const rows = readRows(result);
    if (!isSuccess(rows)) return pageFailure(rows);
    // A total of 0 next to rows is a field that the operation didn't fill.
    const total = s.number(fieldOf(result, totalKey)) || undefined;
    return { rows: rows.Response, total };
  };
}

/** A whole list as the only page of a list screen. */
export const asPage = <Row>(result: APICallResult<Row[]>): PageOf<Row> =>
  isSuccess(result) ? { rows: result.Response, total: result.Response.length } : pageFailure(result);

const isBare = (result: APICallResult) => !isSuccess(result) && result.cause === 'unrecognised';

const fieldOf = ({ Response }: APICallResult, key: string) => (s.isRecord(Response) ? Response[key] : undefined);
