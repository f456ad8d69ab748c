// Shared by the portal's pages, which are served under "/t/APPKEY/web/".
const [, appKey] = /\/t\/([^/]+)\//.exec(location.pathname);
export const tenantUrl = `${location.origin}/t/${appKey}/`;

export const post = async (url, body, headers) =>
  (
    await fetch(url, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', ...headers },
      body: JSON.stringify(body),
    })
  ).json();

export const tenant = post(`${location.origin}/configuration/bring_app_config`, { secret_code: appKey });
