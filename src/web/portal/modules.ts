import { logError } from '@/core/log';
import { readStoredJSON } from '@/core/session/stored';
import * as s from '@/core/values/shape';
import { localStore } from '@/platform/storage/localStore';

const multiAppData = s.record({
  multi_app_data: s.list({
    module_guid: s.text,
    module_name: s.text,
    /** Appended to the tenant's base address. */
    module_url: s.text,
    icon_family: s.text,
    icon_name: s.text,
    isNew: s.boolean,
    is_open_in_popup: s.boolean,
  }),
});

const percentage =
  (fallback: number) =>
  (value: unknown): `${number}%` =>
    `${Math.min(Number.parseFloat(s.text(value)) || fallback, 100)}%`;

/** The store's logo (s) and the brand's (c), each with its box. */
export const headerData = s.record({
  sLogo: s.text,
  sHeight: percentage(50),
  sWidth: percentage(60),
  cLogo: s.text,
  cHeight: percentage(50),
  cWidth: percentage(40),
});
export type HeaderData = s.Of<typeof headerData>;

/** What the web sign-in stored for the multi-module home. */
export async function readModuleHome() {
  const [{ multi_app_data }, header, appType] = await Promise.all([
    readStoredJSON('MultiAppData', multiAppData),
    readStoredJSON('HeaderData', headerData),
    localStore.getItem('AppType').catch((error) => logError(error, 'AppType')),
  ]);
  const modules = multi_app_data.map((row) => ({
    guid: row.module_guid,
    label: row.module_name,
    path: row.module_url,
    iconFamily: row.icon_family,
    iconName: row.icon_name,
    isNew: row.isNew,
    isPopup: row.is_open_in_popup,
  }));
  return { modules, header, isBarBelow: appType?.toLowerCase() === 'multibottom' };
}

export type ModuleHome = Awaited<ReturnType<typeof readModuleHome>>;
export type PortalModule = ModuleHome['modules'][number];
