import { inTime } from '@/core/backend/inTime';
import { type APICallResult, failure, isSuccess, mapResult, success } from '@/core/backend/result';
import { type ColumnChartPayload, columnChartPayload } from '@/core/charts/charts';
import { StatusStringConsts } from '@/core/constants/enums';
import { log, logError } from '@/core/log';
import { GetGlobalConstants } from '@/core/session/session';
import * as s from '@/core/values/shape';
import { settings } from '@/settings';
import { categoriesOf } from './serviceFilter';

const chartOperations = [
  'BringStoresTasksComparisonBasicBarChart',
  'Bringtoplevelstoreticketsreport',
  'Bringtopleveldatewiseticketsreport',
];

/** The charts up to the first failure, and its message; '' when all have loaded. */
type LoadedCharts = { charts: ColumnChartPayload[]; message: string };

/** Signs in, then loads the charts one after the other. */
export async function loadCharts(filter: object, onToken: (token: string) => void): Promise<LoadedCharts> {
  const charts: ColumnChartPayload[] = [];
  const token = await signIn();
  if (!isSuccess(token)) return { charts, message: token.StatusMessage };
  onToken(token.Response);
  for (const operation of chartOperations) {
    const chart = await loadChart(operation, JSON.stringify(filter), token.Response);
    if (!isSuccess(chart)) return { charts, message: chart.StatusMessage };
    charts.push(chart.Response);
  }
  return { charts, message: '' };
}

export const loadCategories = async (token: string) =>
  mapResult(await send('get_retail_filters', headersWith(token)), categoriesOf);

const signInResponse = s.record({ TokenUserKey: s.text });

async function signIn(): Promise<APICallResult<string>> {
  const { email, password } = settings.chartsService;
  const body = JSON.stringify({ Email: email, Password: password });
  // The service expects the header without a token.
  const result = await send('UserLogin', { Authorization: 'Bearer ' }, body);
  if (!isSuccess(result)) return result;
  const { TokenUserKey } = signInResponse(result.Response);
  return TokenUserKey ? success(TokenUserKey) : loggedFailure('UserLogin', 'The charts service refused the sign-in');
}

async function loadChart(operation: string, body: string, token: string): Promise<APICallResult<ColumnChartPayload>> {
  log(`${operation} : ${body}`);
  const result = await send(operation, headersWith(token), body);
  if (!isSuccess(result)) return result;
  const hasSeries = s.isRecord(result.Response) && Array.isArray(result.Response.Series);
  return hasSeries
    ? success(columnChartPayload(result.Response))
    : loggedFailure(operation, 'The charts service returned no chart');
}

const headersWith = (token: string) => ({
  Authorization: `Bearer ${token}`,
  DataBase: settings.chartsService.database,
});

/** The service has no envelope and its HTTP status says nothing, so any JSON is a success. */
async function send(operation: string, headers: Record<string, string>, body?: string): Promise<APICallResult> {
  const { address } = settings.chartsService;
  if (!address) return loggedFailure(operation, 'The charts service is not set up');
  let text: string;
  try {
    const request = fetch(address + operation, {
      method: body === undefined ? 'GET' : 'POST',
      headers: { 'Content-Type': 'application/json', ...headers },
      body,
    }).then((response) => response.text());
    text = await inTime(request, GetGlobalConstants().APICallWaitFor);
  } catch {
    // The platform's error may quote the request's headers, so it isn't logged.
    return loggedFailure(operation, StatusStringConsts.networkErrorMessage);
  }
  try {
    return success(JSON.parse(text));
  } catch {
    // The parser's error quotes the response, which may hold the token.
    return loggedFailure(operation, 'The response of the charts service could not be read');
  }
}

function loggedFailure(operation: string, message: string) {
  logError(message, operation);
  return failure('refused', message);
}
