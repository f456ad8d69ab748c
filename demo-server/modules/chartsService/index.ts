import { randomUUID } from 'node:crypto';
import { json, type Service } from '../../server/http';
import { BackendRequest } from '../../server/request';
import { openTenant } from '../../server/tenants';
import { serviceOperations } from './operations';

/** The app ships without an account, so that is the one account the demo knows. */
const account = { Email: '', Password: '' };

const tokens = new Set<string>();

const failure = (StatusId: number, StatusMessage: string) => json({ StatusId, StatusMessage }, StatusId);

/** The separate charts service: its own sign-in, no envelope, and the data of the tenant that "DataBase" names. */
export const chartsService: Service = (operation, { body: content, headers }) => {
  const body: Record<string, unknown> = content.length ? JSON.parse(String(content)) : {};
  if (operation === 'UserLogin') return signIn(body);

  const run = serviceOperations[operation];
  if (!run) return undefined;
  if (!tokens.has(headers.authorization?.replace(/^Bearer /, '') ?? '')) return failure(401, 'Sign in first');
  const tenant = openTenant(String(headers.database).replaceAll('_', '-'));
  if (!tenant) return failure(400, 'There is no such database');
  return json(run(new BackendRequest(tenant, undefined, '', body)));
};

function signIn({ Email, Password }: Record<string, unknown>) {
  if (Email !== account.Email || Password !== account.Password) return failure(401, 'Wrong e-mail or password');
  const token = randomUUID();
  tokens.add(token);
  return json({ StatusId: 200, TokenUserKey: token });
}
