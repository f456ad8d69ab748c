import type { Choice } from '@/core/values/choice';
import { openByName, type Screens } from './navigation';

type Callback = 'callbackmethod' | 'callbackHandleF';

type PickerParams<Name extends keyof Screens> = Omit<NonNullable<Screens[Name]>, Callback>;

/** A picker's name and parameters, without the callback that `pick` supplies. */
type PickerCall = {
  [Name in keyof Screens]: Extract<keyof NonNullable<Screens[Name]>, Callback> extends never
    ? never
    : Record<never, never> extends PickerParams<Name>
      ? [name: Name, params?: PickerParams<Name>]
      : [name: Name, params: PickerParams<Name>];
}[keyof Screens];

/** Any screen's navigation; its focus event signals that the user is back. */
type Opener = { addListener(event: 'focus', back: () => void): () => void };

/**
 * Lets the user choose from a picker list: `const store = await pick<Store>(navigation, 'BPMAddTicketCommonList',
 * { pageTitle: 'Hierarchy Facility' })`. Resolves with undefined when the user goes back without a choice.
 */
export function pick<Row extends object = Choice>(opener: Opener, ...[name, params]: PickerCall) {
  return new Promise<Row | undefined>((resolve) => {
    const onPick = (_key: string, row: object) => resolve(row as Row);
    openByName(name, { ...params, callbackmethod: onPick, callbackHandleF: onPick });
    const stopListening = opener.addListener('focus', () => {
      stopListening();
      resolve(undefined);
    });
  });
}
