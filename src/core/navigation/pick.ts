import { openByName, type Screens } from './navigation';

/** For each picker, the route parameter that names its source, and the row of each source. Its module adds it. */
type Pickers = ReactNavigation.Pickers;

type Callback = 'callbackmethod' | 'callbackHandleF';

/** The picker's sources, where this parameter names them; otherwise any text. */
type ValueOf<Param, Name extends keyof Pickers> = Pickers[Name]['keyedBy'] extends Param
  ? SourceOf<Pickers[Name]['rows']>
  : string;

type SourceOf<Rows> = Rows extends unknown ? keyof Rows : never;
type RowOf<Rows, Source> = Rows extends unknown ? Rows[Source & keyof Rows] : never;

/** Any screen's navigation; its focus event signals that the user is back. */
type Opener = { addListener(event: 'focus', back: () => void): () => void };

/**
 * Lets the user choose from a picker list: `const store = await pick(navigation, 'BPMAddTicketCommonList', { pageTitle:
 * 'Hierarchy Facility' })`. Resolves with undefined when the user goes back without a choice.
 */
export function pick<
  Name extends keyof Pickers,
  Flag extends ValueOf<'flag', Name> = never,
  Title extends ValueOf<'pageTitle', Name> = never,
>(
  opener: Opener,
  name: Name,
  params: Omit<NonNullable<Screens[Name]>, Callback | 'flag' | 'pageTitle'> & { flag?: Flag; pageTitle?: Title },
) {
  type Row = RowOf<Pickers[Name]['rows'], { flag: Flag; pageTitle: Title }[Pickers[Name]['keyedBy']]>;
  return new Promise<Row | undefined>((resolve) => {
    const onPick = (_key: string, row: object) => resolve(row as Row);
    openByName(name, { ...params, callbackmethod: onPick, callbackHandleF: onPick });
    const stopListening = opener.addListener('focus', () => {
      stopListening();
      resolve(undefined);
    });
  });
}
