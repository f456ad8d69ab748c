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

/** Posts a message to the app; does nothing in an ordinary browser tab. */
export const tellApp = (message) => {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else if (parent !== window) parent.postMessage(text, '*');
};

tenant.then(({ Company_Name, Caption, LOGO_URL }) => {
  document.querySelector('header img').src = LOGO_URL;
  document.querySelector('header p').textContent = `${Company_Name}, ${Caption}`;
});
