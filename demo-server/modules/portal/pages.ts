/*
 * Serves the HTML pages of a tenant's web portal by filling templates that lie beside the code. A
 * request goes from the session cookie to a user, then to a fixed page or to a list of rows from
 * the tenant's catalogue or facilities. The list pages need a signed-in user and send others to
 * the sign-in page.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { type Call, contentType, here, type Reply, type Service } from '../../server/http';
import type { TenantScope } from '../../server/module';
import type { Tenant } from '../../server/tenants';
import { facilitiesOf } from '../catalogue/facilities';
import { catalogueOf } from '../catalogue/products';

type Row = { name: string; detail: string; image?: string };

/**
 * A key here is also the page's name in the address, and its capitalised form becomes the title.
 */
const modulePages: Record<string, (scope: TenantScope) => Row[]> = {
  home: () => [],
  products: (scope) =>
    catalogueOf(scope).products.map(({ name, code, price, image }) => ({ name, detail: `${code} · ₹${price}`, image })),
  stores: (scope) =>
    facilitiesOf(scope).stores.map(({ name, address }) => ({ name, detail: `${address.street}, ${address.city}` })),
  help: () => [{ name: 'Service desk', detail: 'Monday to Saturday, 9:00 to 18:00' }],
};

/** A page of the tenant's portal, "/t/APPKEY/web/NAME". The session is a cookie, which the sign-in page sets. */
export async function portalPage(tenant: Tenant, name: string, call: Call): Promise<Reply | undefined> {
  // The cookie header can hold several pairs, so the pattern picks out the value after
  // `portal_session=`.
  const user = tenant.sessions.get(/\bportal_session=([\w-]+)/.exec(call.headers.cookie ?? '')?.[1] ?? '');
  const redirect = (page: string) => ({
    status: 302,
    headers: { Location: `/t/${tenant.appKey}/web/${page}` },
    body: '',
  });

  // A multi-module app needs the message that the form posts, whatever the cookie says.
  if (name === 'sign-in') return user && tenant.appType === 'single' ? redirect('home') : render('sign-in.html');
  if (name === 'partner') return render('partner.html');
  // `hasOwn` keeps a name such as "constructor" from finding a member that the object inherits.
  const rowsOf = Object.hasOwn(modulePages, name) && modulePages[name];
  // Comes before the session check, so an unknown name gives undefined even to a signed-out
  // visitor instead of a redirect.
  if (!rowsOf) return undefined;
  if (!user) return redirect('sign-in');
  const rows = rowsOf({ tenant }).map(listItem).join('').replaceAll(here, '');
  return render('module.html', { title: capitalised(name), user: user.name, rows });
}

/** Stands in for the outside sites that the module strip and the drawer link to, "/pages/NAME". */
export const linkedPage: Service = (name) =>
  /^[a-z]+$/.test(name)
    ? render(name === 'privacy' ? 'privacy.html' : 'linked.html', { title: capitalised(name) })
    : undefined;

const capitalised = (name: string) => name.charAt(0).toUpperCase() + name.slice(1);

const listItem = ({ name, detail, image }: Row) =>
  `<li>${image ? `<img src="${image}" alt="">` : ''}<div>${name}<p>${detail}</p></div></li>`;

/**
 * Reads the template anew for each reply and forbids caching, so an edited template shows on the
 * next load.
 */
async function render(file: string, values: Record<string, string> = {}): Promise<Reply> {
  const template = await readFile(join(__dirname, file), 'utf8');
  // "[[title]]" becomes "Products" on the products page, and a name without a value becomes empty.
  // The replacer is a function, so a "$" in a value has no special meaning.
  const body = template.replace(/\[\[(\w+)]]/g, (_, name: string) => values[name] ?? '');
  return { type: contentType(file), headers: { 'Cache-Control': 'no-store' }, body };
}
