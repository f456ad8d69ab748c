import { StatusStringConsts } from '@/core/constants/enums';
import * as s from '@/core/values/shape';

const { successStatusId, errorStatusId, successMessage, errorMessage } = StatusStringConsts;

type Success<Data> = { StatusId: typeof successStatusId; StatusMessage: string; Response: Data };

export type Failure = {
  StatusId: typeof errorStatusId | typeof StatusStringConsts.networkErrorStatusId;
  /** Always has a text to show. */
  StatusMessage: string;
  /** Why, as the backend put it; '' if it gave no reason. */
  reason: string;
  Response: unknown;
  /**
   * - refused: the backend said no, or the request was never sent. Nothing has changed.
   * - unrecognised: JSON without an envelope, which is how some operations succeed.
   * - lost: no usable response. The backend may have done the work.
   */
  cause: 'refused' | 'unrecognised' | 'lost';
  /** A lost request that never left the device. */
  isUnsent?: boolean;
};

/** What every request resolves with; none of them ever throws. */
export type APICallResult<Data = unknown> = Success<Data> | Failure;

export function isSuccess<Data>(result: APICallResult<Data>): result is Success<Data> {
  return result.StatusId === successStatusId;
}

export function success<Data>(Response: Data, StatusMessage: string = successMessage): Success<Data> {
  return { StatusId: successStatusId, StatusMessage, Response };
}

export function failure(
  cause: Failure['cause'],
  reason = '',
  Response: unknown = { messages: [reason || errorMessage] },
): Failure {
  return { StatusId: errorStatusId, StatusMessage: reason || errorMessage, reason, Response, cause };
}

/** Converts the data of a success; a failure passes through. */
export function mapResult<Data, Mapped>(result: APICallResult<Data>, map: (data: Data) => Mapped) {
  return isSuccess(result) ? success(map(result.Response), result.StatusMessage) : result;
}

/** The data of a success, or the fallback: for responses that a screen can do without. */
export function dataOr<Data, Fallback>(result: APICallResult<Data>, fallback: Fallback) {
  return isSuccess(result) ? result.Response : fallback;
}

const withMessages = s.record({ messages: s.list(s.text) });

/** The backend's way to say that the session is over. It is no reason to show. */
const expiryMarker = 'Please try with new Bearer Token - from Trevalo';

/** True for the backend's notice that the session is over. */
export const saysExpired = (body: unknown) =>
  s.isRecord(body) && !('api_status_id' in body) && withMessages(body).messages[0] === expiryMarker;

/** The texts of a raw response body, where the backend gives its reasons for a refusal. */
export const messagesOf = (body: unknown) => withMessages(body).messages.filter((text) => text !== expiryMarker);

export const firstMessage = (body: unknown) => messagesOf(body)[0] ?? '';
