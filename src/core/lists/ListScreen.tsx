import { type ReactElement, type ReactNode, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useChanges } from '@/core/backend/changes';
import { FilterButton } from '@/core/filters/FilterButton';
import { useReturn } from '@/core/focus/useReturn';
import { Screen } from '@/core/frame/Screen';
import { colors, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { TabStrip, type TabStripProps } from '@/core/widgets/TabStrip';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { ListNote } from './ListNote';
import { ListTop } from './ListTop';
import { PagedList, ReloadButton } from './PagedList';
import { SearchBox } from './SearchBox';
import type { FilteredRows } from './useFilteredList';
import { countedTitle, type PagedRows } from './usePagedList';

/** Without `onPress` it is muted: nothing can be added yet. */
export type AddAction = { title: string; onPress?: () => void };

export type SearchSettings = {
  placeholder?: string;
  /** With "submit" it searches on the search key, the magnifier and leaving the field, not while the user types. */
  on?: 'typing' | 'submit';
  /** What every search starts with, such as "TKT-"; the user doesn't have to type it. */
  prefix?: string;
  /** Drops spaces at either end while the user types. */
  trims?: boolean;
  /** Adds a scan button. The scanner passes its code to `search`. */
  onScan?: (search: (code: string) => void) => void;
};

interface ListScreenProps<Row, Filter> {
  /** "Tasks" becomes "Tasks(45)" once the total is known. `{ fixed }` never shows a count. */
  title: string | { fixed: string };
  /** From `useFilteredList`, which brings the "Filter" button and the chips, or from `usePagedList`. */
  list: FilteredRows<Row, Filter> | PagedRows<Row>;
  renderRow: (row: Row) => ReactElement;
  keyOf?: (row: Row) => string | number;
  /** `false` for a list that can't be searched. */
  search?: SearchSettings | false;
  /** A button to the right of the search box, for a list without a filter. */
  besideSearch?: ReactNode;
  /** A line under the search box, about what the list covers. */
  note?: string;
  /** Status tabs under the search box. */
  tabs?: TabStripProps<number>;
  /** A band above the search box that adds a record. */
  add?: AddAction;
  /** The right end of the header, such as a switch between two views. */
  right?: ReactElement;
  /** The main button under the list. */
  footer?: ReactNode;
}

/** The frame of every list of records. It renews when the user returns to it, and after each write. */
export function ListScreen<Row, Filter>({
  title,
  list,
  renderRow,
  keyOf,
  search,
  besideSearch,
  note,
  tabs,
  add,
  right,
  footer,
}: ListScreenProps<Row, Filter>) {
  useReturn(list.renew);
  // Also for a form that was left while it was being saved.
  useChanges(list.renew, { only: 'done' });
  const { button, chips, finishSearch } = 'filter' in list ? filterControls(list) : {};

  const searchRow = search !== false && (
    <>
      <ListSearch list={list} onFinish={finishSearch} {...search} />
      {button ?? besideSearch}
      <ReloadButton list={list} />
    </>
  );
  const below = (chips || note || tabs) && (
    <>
      {chips}
      {note ? <ListNote text={note} /> : null}
      {tabs ? <TabStrip {...tabs} /> : null}
    </>
  );

  return (
    <Screen
      title={typeof title === 'string' ? countedTitle(title, list.total) : title.fixed}
      right={right}
      footer={footer}
    >
      {add ? <AddBand {...add} /> : null}
      {searchRow || below ? <ListTop below={below}>{searchRow}</ListTop> : null}
      <PagedList list={list} renderRow={renderRow} keyOf={keyOf} />
    </Screen>
  );
}

function filterControls<Row, Filter>(list: FilteredRows<Row, Filter>) {
  const { filterSettings, opening, filter, applyFilter, finishSearch } = list;
  const { screen, params, Chips } = filterSettings;
  return {
    finishSearch,
    button: screen ? <FilterButton screen={screen} params={params} filter={filter} onApply={applyFilter} /> : null,
    chips: Chips ? <Chips filter={filter} opening={opening} onChange={applyFilter} /> : null,
  };
}

function ListSearch<Row>({
  list,
  placeholder = 'Search...',
  on = 'typing',
  prefix = '',
  trims,
  onScan,
  onFinish,
}: SearchSettings & { list: PagedRows<Row>; onFinish?: () => void }) {
  const [text, setText] = useState(list.search);
  const isUnfinished = useRef(false);
  const query = text === prefix ? '' : text;

  const change = (typed: string) => {
    isUnfinished.current = true;
    const needsPrefix = text === '' && !typed.startsWith(prefix);
    const whole = needsPrefix ? prefix + typed : typed;
    const next = withOnePrefix((trims ?? prefix !== '') ? whole.trim() : whole, prefix);
    setText(next);
    // Clearing the field shows all records again, also where typing doesn't search.
    if (next !== list.search && (on === 'typing' || next === '')) list.setSearch(next);
  };

  const finish = () => {
    if (isUnfinished.current) onFinish?.();
    isUnfinished.current = false;
  };

  const submit = () => {
    finish();
    list.setSearch(query);
    list.submitSearch();
  };

  const leave = () => (on === 'submit' && query !== list.search ? submit() : finish());

  return (
    <>
      <SearchBox
        placeholder={placeholder}
        value={text}
        onChange={change}
        onSubmit={submit}
        onFocus={() => setText(text || prefix)}
        onBlur={leave}
      />
      {onScan ? <IconButton icon="scan" label="Scan" color={colors.brand} onPress={() => onScan(change)} /> : null}
    </>
  );
}

/** The prefix is already there when a whole number such as "TKT-701" is pasted or typed. */
function withOnePrefix(text: string, prefix: string) {
  const doubled = prefix + prefix;
  return text.toUpperCase().startsWith(doubled.toUpperCase()) ? prefix + text.slice(doubled.length) : text;
}

function AddBand({ title, onPress }: AddAction) {
  const isMuted = !onPress;
  return (
    <Touchable disabled={isMuted} onPress={onPress} style={[styles.add, isMuted && styles.muted]}>
      <Icon name="add" size={24} color={isMuted ? colors.border : colors.brand} />
      <Text tone={isMuted ? 'soft' : 'brand'} strong>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  add: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingHorizontal: space(4),
    backgroundColor: colors.brandSoft,
  },
  muted: { backgroundColor: colors.field },
});
