import type { ScreenTable } from '@/core/navigation/navigation';
import type { TenantScope } from '../../demo-server/server/module';
import { openTenant } from '../../demo-server/server/tenants';
import type { Preset } from './preset';

/** Pass it to a demo module's accessor, as in `tasksOf(data)`. */
export type DemoData = TenantScope;

/** The initial data of a demo tenant. It is seeded, so every copy has the same ids and guids. */
export function demoData(app: string): DemoData {
  const tenant = openTenant(`demo-${app}`);
  if (!tenant) throw new Error(`There is no demo tenant for "${app}"`);
  return { tenant };
}

/** These tenants sign in on their own web page, inside the home. */
export const signsInOnWeb = (app: string) => openTenant(`demo-${app}`)?.interfaceType === 'RNW';

/** Who opens a screen. With "nobody" the device is bound but signed out. */
export type Session = { app: string; user: 'manager' | 'staff' | 'nobody' };

type WithPreset = {
  /**
   * Applied before a screen opens: first the module's, then the sample's. Samples share a session, so nothing is undone
   * between them.
   */
  preset?: (data: DemoData) => Preset;
};

type Options = Partial<Session> &
  WithPreset & {
    /** Tells several samples of one screen apart, in test steps and file names. */
    name?: string;
    /** For a home: the tab to show. */
    tab?: string;
    /** Main screens are checked for accessibility too. */
    main?: boolean;
    /** Nothing is on this screen. */
    blank?: boolean;
  };

type ParamsSource<Params> = Params | ((data: DemoData) => Params);

type Sample<Params> = Options &
  (undefined extends Params ? { params?: ParamsSource<Params> } : { params: ParamsSource<Params> });

type Entry<Params> = Sample<Params> | [Sample<Params>, ...Sample<Params>[]];

/**
 * How tests and `npm run screens` open a module's screens. A screen that needs parameters needs an entry; the others
 * are opened without one. Each module exports its `samples` from a `samples.ts`, which the app never imports.
 */
export type Samples<Screens> = Session &
  WithPreset & {
    table: ScreenTable<Screens>;
    screens: { [Name in keyof Screens]?: Entry<Screens[Name]> } & {
      [Name in keyof Screens as undefined extends Screens[Name] ? never : Name]: unknown;
    };
  };

export type AnySamples = Session &
  WithPreset & {
    table: ScreenTable<Record<string, unknown>>;
    screens: Record<string, Entry<object | undefined> | undefined>;
  };

/** For a callback parameter. */
export const ignore = () => {};

/** The first matching demo record. Throws rather than let a sample point at nothing. */
export function first<Row>(rows: readonly Row[], matches: (row: Row) => unknown = () => true): Row {
  const row = rows.find(matches);
  if (row === undefined) throw new Error(`No demo record matches ${matches}`);
  return row;
}

export type ScreenCase = Session & {
  screen: string;
  /** The screen's name, followed by the sample's name or tab. */
  title: string;
  main: boolean;
  blank: boolean;
  getComponent: AnySamples['table'][string];
  presetsFor(data: DemoData): Preset[];
  paramsFor(data: DemoData): object | undefined;
};

/** One case for each sample of each screen. */
export function casesOf({ table, screens, ...shared }: AnySamples): ScreenCase[] {
  return Object.entries(table).flatMap(([screen, getComponent]) => {
    return [screens[screen] ?? {}]
      .flat()
      .map(
        ({ params, preset, tab, name = tab, main = false, blank = false, app = shared.app, user = shared.user }) => ({
          screen,
          title: name ? `${screen}-${name}` : screen,
          main,
          blank,
          getComponent,
          app,
          user,
          presetsFor: (data) => [shared.preset, preset].flatMap((presetOf) => presetOf?.(data) ?? []),
          paramsFor(data) {
            const own = typeof params === 'function' ? params(data) : params;
            return tab ? { ...own, screen: tab } : own;
          },
        }),
      );
  });
}
