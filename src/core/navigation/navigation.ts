import { CommonActions, createNavigationContainerRef } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

/** Every screen of the signed-in app with its parameters. Each module's `screens.ts` adds its own. */
export type Screens = { [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name] };
export type ScreenName = keyof Screens;
export type ScreenProps<Name extends ScreenName> = NativeStackScreenProps<Screens, Name>;

/** A module's screens: name to loader, so that a screen's code loads when it is first opened. */
export type ScreenTable<Params> = {
  // biome-ignore lint/suspicious/noExplicitAny: each screen names its own props; the table only passes them on
  [Name in keyof Params]: () => ComponentType<any>;
};

/** Opens screens from outside any screen, such as a tapped notification. */
export const navigationRef = createNavigationContainerRef<Screens>();

type ParamsOf<Name extends ScreenName> = undefined extends Screens[Name]
  ? [params?: Screens[Name]]
  : [params: Screens[Name]];

/** A screen's name with the parameters that it takes, for tables of tiles and rows. */
export type Destination = {
  [Name in ScreenName]: { navigateTo: Name } & (undefined extends Screens[Name]
    ? { params?: Screens[Name] }
    : { params: Screens[Name] });
}[ScreenName];

/** Opens a screen, or goes back to it where it is already open below. */
export function go<Name extends ScreenName>(name: Name, ...[params]: ParamsOf<Name>) {
  openByName(name, params);
}

/** The same for names that come as data. A name that nobody registered leaves the user where they are. */
export function openByName(name: string, params?: object) {
  if (name && navigationRef.isReady()) {
    navigationRef.dispatch(CommonActions.navigate(name, params, { pop: true }));
  }
}

/** Notes the screen in front and returns whether it still is: a late dialog must not open over the next one. */
export function screenInFront(): () => boolean {
  const key = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);
  const before = key();
  return () => key() === before;
}
