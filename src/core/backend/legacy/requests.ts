import * as current from '../requests';
import type { APICallResult } from '../result';

export const post = <Answer = unknown>(operation: string, record: object = {}) =>
  current.POSTAPICALL(operation, JSON.stringify(record)) as Promise<APICallResult<Answer>>;

export const get = <Answer = unknown>(operation: string, parameter: string | number = '') =>
  current.GETAPICALL(operation, parameter) as Promise<APICallResult<Answer>>;

export const POSTAPICALL_string = <Answer = unknown>(operation: string, body: string) =>
  current.POSTAPICALL_string(operation, body) as Promise<APICallResult<Answer>>;
