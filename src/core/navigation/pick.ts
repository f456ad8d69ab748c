import { openByName, type Screens } from './navigation';
import type { Choice } from './routeTypes';

type Callback = 'callbackmethod' | 'callbackHandleF';

type PickerParams<Name extends keyof Screens> = Omit<NonNullable<Screens[Name]>, Callback>;

/** A picker's name and what it wants to know; the callback is `pick`'s own business. */
type PickerCall = {
  [Name in keyof Screens]: Extract<keyof NonNullable<Screens[Name]>, Callback> extends never
    ? never
    : Record<never, never> extends PickerParams<Name>
      ? [name: Name, params?: PickerParams<Name>]
      : [name: Name, params: PickerParams<Name>];
}[keyof Screens];

/** Any screen's navigation; it tells when the user is back. */
type Opener = { addListener(event: 'focus', back: () => void): () => void };

/**
 * Lets the user choose from a picker list: `const store = await pick<Store>(navigation, 'BPMAddTicketCommonList',
 * { pageTitle: 'Hierarchy Facility' })`. Answers nothing when the user comes back without a choice.
 */
export function pick<Row extends object = Choice>(opener: Opener, ...[name, params]: PickerCall) {
  return new Promise<Row | undefined>((resolve) => {
    const answer = (_key: string, row: object) => resolve(row as Row);
    openByName(name, { ...params, callbackmethod: answer, callbackHandleF: answer });
    const stopListening = opener.addListener('focus', () => {
      stopListening();
      resolve(undefined);
    });
  });
}
