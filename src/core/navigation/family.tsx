import type { ComponentType } from 'react';
import type { ScreenName } from './navigation';

/** The screens of a family, each with its settings. */
export type Members<Settings> = { [Name in ScreenName]?: Settings };

type Routed = { route: { name: string } };

/** One component for all screens of a table: it finds its settings by the name that it was opened under. */
export function familyOf<Settings extends object, Props extends Routed>(
  Family: ComponentType<Props & { settings: Settings }>,
  members: Members<Settings>,
) {
  const settingsByName = new Map<string, Settings>(Object.entries(members));
  return function Member(props: Props) {
    const settings = settingsByName.get(props.route.name);
    if (!settings) throw new Error(`${props.route.name} is missing in the table of its family`);
    return <Family {...props} settings={settings} />;
  };
}
