import dayjs from 'dayjs';
import { type ReactElement, useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { post } from '@/core/backend/legacy/requests';
import { type PageOf, rowsUnder } from '@/core/backend/legacy/responses';
import { FilterButton } from '@/core/filters/FilterButton';
import { last30DaysId } from '@/core/filters/periodFilter';
import { Screen } from '@/core/frame/Screen';
import { familyOf, type Members } from '@/core/navigation/family';
import type { ScreenName } from '@/core/navigation/navigation';
import type { PeriodFilterData } from '@/core/navigation/routeTypes';
import { useReturn } from '@/core/navigation/useReturn';
import { colors, FontSize, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { PagedList } from './PagedList';
import { SearchBox } from './SearchBox';
import { type PageRequest, pageKeys, usePagedList } from './usePagedList';

export type RegisterFilter = Partial<PeriodFilterData>;

/** What is special to a register. */
export type Register = {
  /** "Customer" makes "Customer(12)". */
  title: string;
  /** The body of a page's request. */
  request(ask: PageRequest, filter: RegisterFilter, params: { statusId?: number }): object;
  renderRow(row: never): ReactElement;
  add?: { title: string; open(): void };
  filterScreen?: ScreenName;
  /** Holds until the user searches or filters; the last 30 days unless given. */
  openingFilter?(): RegisterFilter;
  searchesWhileTyping?: boolean;
  pageSize?: number;
};

type Props = { route: { name: string; params?: { statusId?: number } } };

/** The registers of a module, as a table of their settings by screen name. */
export const registers = (members: Members<Register>) => familyOf<Register, Props>(MasterListScreen, members);

/** Master records of one kind: counted in the title, searched, filtered by period, and added to. */
function MasterListScreen({ settings, route }: Props & { settings: Register }) {
  const { title, request, renderRow, add, filterScreen, searchesWhileTyping, ...options } = settings;
  const register = useRegister(
    (ask, filter) => post('voucher_list_data', request(ask, filter, route.params ?? {})).then(rowsUnder()),
    options,
  );
  const { list } = register;
  return (
    <Screen title={`${title}(${list.total})`}>
      {add ? <AddBand title={add.title} onPress={add.open} /> : null}
      <PagedList
        list={list}
        ownSearch={<RegisterSearch register={register} whileTyping={searchesWhileTyping} />}
        besideSearch={
          filterScreen ? (
            <FilterButton screen={filterScreen} filter={register.filter} onApply={register.applyFilter} />
          ) : null
        }
        renderRow={(row) => renderRow(row as never)}
      />
    </Screen>
  );
}

type RegisterOptions = {
  openingFilter?(): RegisterFilter;
  /** What a search makes of the filter. */
  searchFilter?(): RegisterFilter;
  pageSize?: number;
};

/** The rows, search and filter of a register, for those that draw more around them, such as status tabs. */
export function useRegister<Row>(
  load: (ask: PageRequest, filter: RegisterFilter) => Promise<PageOf<Row>>,
  { openingFilter = last30Days, searchFilter = () => ({}), pageSize }: RegisterOptions = {},
) {
  const [filter, setFilter] = useState(openingFilter);
  const list = usePagedList((ask) => load(ask, filter), { pageSize });
  useReturn(list.renew);

  return {
    list,
    filter,
    applyFilter(chosen: RegisterFilter) {
      setFilter(chosen);
      list.reload();
    },
    /** A search leaves the filter behind, so that it finds every record. */
    search(text: string) {
      setFilter(searchFilter());
      list.setSearch(text);
      list.reload();
    },
    type(text: string) {
      setFilter(searchFilter());
      list.setSearch(text);
    },
  };
}

/** The filter that a register opens with. Its dates have a time of day; a filter screen gives plain days. */
export function last30Days(now = dayjs()): RegisterFilter {
  const form = 'MM/DD/YYYY hh:mm:ss A';
  return {
    StartDate: now.subtract(29, 'day').format(form),
    EndDate: now.format(form),
    FacilityId: 0,
    SupplierId: 0,
    StatusId: 1,
    DateId: last30DaysId,
  };
}

/** The part of a request that all registers share: the kind of record and the page. */
export const masterList = (voucherType: number, ask: PageRequest) => ({
  master_type: 2,
  voucher_type: voucherType,
  ...pageKeys('general', ask),
});

/** The filter's part of a request; an emptied filter leaves its fields out. */
export const filterFields = ({ StatusId, StartDate, EndDate }: RegisterFilter) => ({
  voucher_status: StatusId,
  start_date: StartDate,
  end_date: EndDate,
});

type RegisterSearchProps<Row> = { register: ReturnType<typeof useRegister<Row>>; whileTyping?: boolean };

/** The search field searches once it is left, and at every letter with `whileTyping`. */
function RegisterSearch<Row>({ register, whileTyping }: RegisterSearchProps<Row>) {
  const [text, setText] = useState('');
  return (
    <SearchBox
      placeholder="Search..."
      value={text}
      onChange={(typed) => {
        setText(typed);
        if (whileTyping) register.type(typed);
        // The field's own clear button is no typing.
        else if (!typed) register.search(typed);
      }}
      onSubmit={() => register.search(text)}
      onLeave={() => text !== register.list.search && register.search(text)}
    />
  );
}

function AddBand({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      onPress={onPress}
      android_ripple={{ color: colors.line }}
      style={({ pressed }) => [styles.add, pressed && styles.pressed]}
    >
      <Icon name="add" size={24} color={colors.brand} />
      <Text style={styles.brandText}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.6 },
  brandText: { color: colors.brand, fontSize: FontSize.m, fontWeight: 'bold' },
  add: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(2),
    paddingHorizontal: space(4),
    backgroundColor: colors.brandSoft,
  },
});
