import { QOVStringConsts, StatusStringConsts } from '@/core/constants/enums';
import { log, logError, messageOf } from '@/core/log';
import { GetGlobalConstants, SetGlobalConstants } from '@/core/session/session';
import { toast } from '@/platform/feedback';
import { localStore } from '@/platform/localStore';

const { successStatusId, errorStatusId, networkErrorStatusId } = StatusStringConsts;
const { successMessage, errorMessage, networkErrorMessage } = StatusStringConsts;

export type Success<Answer> = { StatusId: typeof successStatusId; StatusMessage: string; Response: Answer };
export type Failure = {
  StatusId: typeof errorStatusId | typeof networkErrorStatusId;
  StatusMessage: string;
  Response: unknown;
};
/** What every request resolves with; none of them ever throws. `isSuccess` opens the answer. */
export type APICallResult<Answer = unknown> = Success<Answer> | Failure;

export function isSuccess<Answer>(result: APICallResult<Answer>): result is Success<Answer> {
  return result.StatusId === successStatusId;
}

/** Operations whose bodies carry passwords, one-time codes or card data. Add yours: the log shows none of them. */
const secretOperations = [
  'UserdedicatedLogin',
  'UserLogin',
  'UserLoginDBName',
  'user_reset_password_update',
  'pos_terminal_user_login',
  'SendOTPtoRequestNumber',
  'check_otp',
  'insertposorder',
];

/** The backend's way to say that the session is over. */
const expiryMarker = 'Please try with new Bearer Token - from Trevalo';

type Way = {
  method: 'POST' | 'GET';
  /** The answer is a JSON text that holds JSON. */
  wrapped?: boolean;
  /** An answer with the expiry marker signs the user out. */
  endsSession?: boolean;
  /** May be sent before the tenant's database is known. */
  needsNoTenant?: boolean;
  logs?: 'everything' | 'no body' | 'nothing';
  classify?: (answer: unknown) => APICallResult;
};

export const POSTAPICALL = <Answer = unknown>(operation: string, body: string) =>
  send<Answer>(operation, body, {
    method: 'POST',
    endsSession: true,
    needsNoTenant: operation === 'UserLoginDBName',
  });

export const GETAPICALL = <Answer = unknown>(operation: string, parameter: string | number) =>
  send<Answer>(operation, String(parameter), { method: 'GET', endsSession: true });

export const POSTAPICALL_string = <Answer = unknown>(operation: string, body: string) =>
  send<Answer>(operation, body, { method: 'POST', wrapped: true, logs: 'no body' });

export const GETAPICALL_string = <Answer = unknown>(operation: string, parameter: string | number) =>
  send<Answer>(operation, String(parameter), { method: 'GET', wrapped: true, endsSession: true, logs: 'nothing' });

export const POSTAPICALL_otp = (operation: string, body: string) =>
  send<true>(operation, body, {
    method: 'POST',
    logs: 'no body',
    classify: (answer) =>
      answer === true
        ? { StatusId: successStatusId, StatusMessage: successMessage, Response: true }
        : unrecognised(answer),
  });

/** Posts a record to an operation of the tenant's backend. */
export const post = <Answer = unknown>(operation: string, record: object = {}) =>
  POSTAPICALL<Answer>(operation, JSON.stringify(record));

/** Gets an operation's answer; the parameter is an id, or a path such as a guid followed by "/1". */
export const get = <Answer = unknown>(operation: string, parameter: string | number = '') =>
  GETAPICALL<Answer>(operation, parameter);

export function backendHeaders() {
  const { ApiTokenValue, DBName } = GetGlobalConstants();
  return { 'Content-Type': 'application/json', Authorization: `Bearer ${ApiTokenValue}`, DataBase: DBName };
}

async function send<Answer>(operation: string, argument: string, way: Way): Promise<APICallResult<Answer>> {
  const { GlobalUrl, DBName, OAuth, ApiTokenValue, APICallWaitFor } = GetGlobalConstants();
  if (!DBName && OAuth === QOVStringConsts.OAuthCL && !way.needsNoTenant) {
    return failure(errorMessage);
  }

  try {
    const address = GlobalUrl + operation + (way.method === 'GET' ? `/${safePath(argument)}` : '');
    logCall(operation, argument, way);
    const request = fetch(address, {
      method: way.method,
      headers: backendHeaders(),
      body: way.method === 'POST' ? argument : undefined,
    });
    const text = await inTime(
      request.then((response) => response.text()),
      APICallWaitFor,
    );
    const answer: unknown = way.wrapped ? parseWrapped(text) : JSON.parse(text);
    log('Response : received');

    // An answer to an earlier session's token says nothing about the present one.
    if (way.endsSession && saysExpired(answer) && ApiTokenValue === GetGlobalConstants().ApiTokenValue) {
      handleSessionExpiry();
    }
    return (way.classify ?? openEnvelope)(answer) as APICallResult<Answer>;
  } catch (error) {
    if (error instanceof TimeOut) {
      toast(networkErrorMessage, { long: true });
      return { StatusId: networkErrorStatusId, StatusMessage: networkErrorMessage, Response: { messages: [''] } };
    }
    logError(error, operation);
    // What the platform says of a lost connection or a broken answer helps nobody at a cash desk.
    return failure(messageOf(error) === errorMessage ? errorMessage : networkErrorMessage);
  }
}

class TimeOut extends Error {}

/** Waits for the whole answer, body included. What comes later is dropped. */
export function inTime<Value>(work: Promise<Value>, milliseconds: number): Promise<Value> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new TimeOut()), milliseconds);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** The parameter as a path: its "/" divide segments, and no segment can climb out of the operation. */
export function safePath(parameter: string) {
  const segments = parameter.split('/');
  if (segments.some((segment) => segment === '.' || segment === '..')) {
    throw new Error(errorMessage);
  }
  return segments.map(encodeURIComponent).join('/');
}

function parseWrapped(text: string): unknown {
  const content: unknown = JSON.parse(text);
  if (typeof content !== 'string') throw new Error(errorMessage);
  return JSON.parse(content);
}

function logCall(operation: string, argument: string, { method, logs }: Way) {
  if (logs === 'nothing') return;
  const { GlobalUrl, DBName } = GetGlobalConstants();
  const shown = logs === 'no body' || secretOperations.includes(operation) ? 'bodyData' : argument;
  log(
    [
      `APITYPE : ${method}`,
      `GLOBALURL : ${GlobalUrl}`,
      `ENDPOINT : ${operation}`,
      'TOKEN : GlobalConstants.ApiTokenValue',
      `DATABASE : ${DBName}`,
      `${method === 'GET' ? 'PARAMETER' : 'BODYDATA'} : ${shown}`,
    ].join('\n'),
  );
}

type Envelope = { api_status_id?: unknown; status_message?: string; messages?: unknown };

const isRecord = (answer: unknown): answer is Envelope =>
  typeof answer === 'object' && answer !== null && !Array.isArray(answer);

function openEnvelope(answer: unknown): APICallResult {
  if (!isRecord(answer) || !('api_status_id' in answer)) {
    return unrecognised(answer);
  }
  if (answer.api_status_id === successStatusId) {
    return { StatusId: successStatusId, StatusMessage: answer.status_message ?? '', Response: answer };
  }
  if (!Array.isArray(answer.messages)) throw new Error(errorMessage);
  // A refusal without a word would leave screens waiting, or blank.
  return { StatusId: errorStatusId, StatusMessage: answer.messages.join(',') || errorMessage, Response: answer };
}

/** Some operations answer without an envelope, and their callers read the answer all the same. */
function unrecognised(answer: unknown): Failure {
  return { StatusId: errorStatusId, StatusMessage: errorMessage, Response: answer };
}

function failure(message: string): Failure {
  return { StatusId: errorStatusId, StatusMessage: message, Response: { messages: [message] } };
}

function saysExpired(answer: unknown) {
  return (
    isRecord(answer) &&
    !('api_status_id' in answer) &&
    Array.isArray(answer.messages) &&
    answer.messages[0] === expiryMarker
  );
}

let isSigningOut = false;

/** However many requests come back expired together, the user is signed out once. */
function handleSessionExpiry() {
  if (isSigningOut) return;
  isSigningOut = true;
  setTimeout(() => {
    isSigningOut = false;
  }, 2000);
  const text = 'Session has been expired';
  toast(text, { long: true });
  log(text);
  logOutF();
}

/** Forgets the session token, then shows the sign-in. */
export async function logOutF() {
  for (const step of [() => localStore.setItem('SessionToken', ''), () => GetGlobalConstants().SignOutF()]) {
    try {
      await step();
    } catch (error) {
      logError(error, 'logOutF');
    }
  }
  return true;
}

export async function getCompanyCurrencySymbol() {
  const result = await get<{ guid_id?: string }>('get_company_currency_for_admin');
  if (isSuccess(result) && result.Response.guid_id) {
    SetGlobalConstants({ CurrencySymbol: '₹' });
  }
}
