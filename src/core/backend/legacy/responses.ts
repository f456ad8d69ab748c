import type { PageOf } from '../responses';
import { type APICallResult, isSuccess } from '../result';

/** One page of a list, or why there is none. */
export type { PageOf };

const fieldOf = (answer: unknown, key: string): unknown =>
  typeof answer === 'object' && answer !== null ? (answer as Record<string, unknown>)[key] : undefined;

const listOf = <Row>(value: unknown) => (Array.isArray(value) ? (value as Row[]) : []);

/** Reads a page from where the operation keeps its rows and their total. Without a total, the rows are all there are. */
export const rowsUnder =
  <Row>(rowsKey = 'Data', totalKey = 'total_count') =>
  (result: APICallResult): PageOf<Row> => {
    if (!isSuccess(result)) {
      return { message: result.StatusMessage };
    }
    const rows = listOf<Row>(fieldOf(result.Response, rowsKey));
    const total = fieldOf(result.Response, totalKey);
    return { rows, total: typeof total === 'number' ? total : rows.length };
  };

/** The same for an operation that knows no pages: its rows are all there are, whatever total it names. */
export const wholeListUnder = <Row>(rowsKey: string) => rowsUnder<Row>(rowsKey, '');

/** The status operations answer a list without an envelope: a result with status 400 that is good all the same. */
export const bareList = <Row>({ Response }: APICallResult): Row[] => listOf(Response);

/** Such a list as the one page of a list screen. */
export function bareRows<Row>(result: APICallResult): { rows: Row[]; total: number } {
  const rows = bareList<Row>(result);
  return { rows, total: rows.length };
}

/** The whole list of a dropdown operation; empty when it failed. */
export const dropdownList = <Row>(result: APICallResult): Row[] =>
  isSuccess(result) ? listOf(fieldOf(result.Response, 'list_model') ?? fieldOf(result.Response, 'data')) : [];
