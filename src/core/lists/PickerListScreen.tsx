import { Pressable, StyleSheet, Text } from 'react-native';
import type { PageOf } from '@/core/backend/legacy/responses';
import { Screen, ScreenBody } from '@/core/frame/Screen';
import { SearchHeader } from '@/core/frame/SearchHeader';
import { logError } from '@/core/log';
import { familyOf } from '@/core/navigation/family';
import type { ScreenName, Screens } from '@/core/navigation/navigation';
import type { PickerRequest, PickerRequestWithDefault } from '@/core/navigation/routeTypes';
import { colors, FontSize, space, touch } from '@/core/theme';
import { LoadingModal } from '@/core/widgets/LoadingModal';
import { Message } from '@/core/widgets/Message';
import { tell } from '@/platform/feedback';
import { PagedList, ReloadButton } from './PagedList';
import { type PageRequest, usePagedList } from './usePagedList';

export type PickerRow = Record<string, unknown>;

export type PickerSource = {
  /** What a row shows: the name of its field, or a function where one field isn't enough. */
  label?: string | ((row: PickerRow) => string);
  /** For sources that are only searched: shown until something is typed, and nothing is loaded before. */
  searchHint?: string;
} & (
  | { rows: readonly object[] }
  /** Brings every row at once, so the search looks through them here. */
  | { loadAll(): Promise<PageOf<unknown>> }
  | { load(ask: PageRequest): Promise<PageOf<unknown>> }
);

/** What an opener passes, whichever of the two callbacks it knows. */
type PickerParams = Partial<PickerRequest> & PickerRequestWithDefault;

/** What is special to a picker list. `Params` are its own route parameters beside those of all pickers. */
export type PickerList<Params = object> = {
  /** The parameter that names the source. The row goes back under the same text. */
  keyedBy: 'pageTitle' | 'flag';
  sources: { readonly [key: string]: PickerSource | ((params: Params) => PickerSource | undefined) };
  /** Brings a search field in place of the title. */
  searchPlaceholder?: string | ((params: PickerParams) => string);
  autoFocus?: boolean;
  pageSize?: number;
  /** Covers the screen while the user refreshes it; tapping the cover away leaves the picker. */
  coversRefresh?: boolean;
  /** Why a row can't be chosen. */
  refuse?(row: PickerRow, params: Params): string | undefined;
};

type Props = {
  navigation: { goBack(): void; isFocused(): boolean };
  route: { name: string; params?: object };
  settings: PickerList<never>;
};

/** The picker lists of a module, as a table of their settings by screen name. */
export const pickerLists = (members: { [Name in ScreenName]?: PickerList<NonNullable<Screens[Name]>> }) =>
  familyOf<PickerList<never>, Omit<Props, 'settings'>>(PickerListScreen, members);

/** A list that is opened to choose one row, which goes back to the opener. */
function PickerListScreen({ navigation, route, settings }: Props) {
  const { keyedBy, sources, searchPlaceholder, autoFocus = true, pageSize, coversRefresh, refuse } = settings;
  const params: PickerParams = route.params ?? {};
  const key = params[keyedBy] ?? '';
  const source = sourceOf(sources, key, params);

  const list = usePagedList((ask) => load(source, ask) as Promise<PageOf<PickerRow>>, {
    pageSize,
    lazy: !source || Boolean(source.searchHint),
  });

  const choose = (row: PickerRow) => {
    // A second tap while the picker closes would close its opener too.
    if (!navigation.isFocused()) return;
    const refusal = refuse?.(row, params as never);
    if (refusal) {
      tell(refusal);
      return;
    }
    const answer = params.callbackmethod ?? params.callbackHandleF;
    if (!answer) return;
    try {
      answer(key, row);
      navigation.goBack();
    } catch (error) {
      logError(error, route.name);
    }
  };

  const rows =
    source?.searchHint && !list.search.trim() ? (
      <Message icon="search-outline" text={source.searchHint} />
    ) : (
      <PagedList
        list={list}
        reloadInHeader
        renderRow={(row) => <Row text={labelOf(source, row)} onPress={() => choose(row)} />}
      />
    );
  const cover = coversRefresh ? (
    <LoadingModal modalVisible={list.isRefreshing} goBackHandlerBack={navigation.goBack} />
  ) : null;

  if (!searchPlaceholder) {
    return (
      <Screen title={params.pageTitle ?? ''} right={<ReloadButton list={list} color={colors.onBrand} />}>
        {rows}
        {cover}
      </Screen>
    );
  }
  const extra = params.defaultBtnInfo;
  return (
    <ScreenBody
      header={
        <SearchHeader
          navigation={navigation}
          placeholderTxt={typeof searchPlaceholder === 'string' ? searchPlaceholder : searchPlaceholder(params)}
          isAutoFocus={params.isAutoFocus ?? autoFocus}
          searchTextBack={list.setSearch}
          onSubmitBackF={list.reload}
          right={
            extra?.showDefaultBtn && list.search ? (
              <ExtraButton
                title={extra.defaultBtnTxt}
                onPress={() => list.rows.length === 0 && extra.defaultBtnOnPressF(list.search)}
              />
            ) : null
          }
        />
      }
    >
      {rows}
      {cover}
    </ScreenBody>
  );
}

function sourceOf(sources: PickerList<never>['sources'], key: string, params: object): PickerSource | undefined {
  const source = Object.hasOwn(sources, key) ? sources[key] : undefined;
  return typeof source === 'function' ? source(params as never) : source;
}

async function load(source: PickerSource | undefined, ask: PageRequest): Promise<PageOf<unknown>> {
  if (!source || (source.searchHint && !ask.search.trim())) return { rows: [], total: 0 };
  if ('load' in source) return source.load(ask);
  const whole = 'rows' in source ? { rows: source.rows } : await source.loadAll();
  if ('message' in whole) return whole;
  const wanted = ask.search.trim().toLowerCase();
  const rows = whole.rows.filter((row) =>
    labelOf(source, row as PickerRow)
      .toLowerCase()
      .includes(wanted),
  );
  return { rows, total: rows.length };
}

function labelOf(source: PickerSource | undefined, row: PickerRow) {
  const label = source?.label ?? 'name';
  return typeof label === 'function' ? label(row) : String(row[label] ?? '');
}

function Row({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      android_ripple={{ color: colors.line }}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Text style={styles.label} numberOfLines={2}>
        {text}
      </Text>
    </Pressable>
  );
}

function ExtraButton({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress} hitSlop={space(3)}>
      <Text style={styles.extra} maxFontSizeMultiplier={1.3}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: touch.button,
    justifyContent: 'center',
    paddingHorizontal: space(4),
    paddingVertical: space(3),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
    backgroundColor: colors.card,
  },
  pressed: { backgroundColor: colors.brandSoft },
  label: { color: colors.text, fontSize: FontSize.m },
  extra: { color: colors.onBrand, fontSize: FontSize.l, fontWeight: '500' },
});
