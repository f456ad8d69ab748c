import type { ReactElement } from 'react';
import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { type FilterScreen, type RegisterFilter, registerFilter } from '@/core/filters/listFilters';
import { familyOf, type Members } from '@/core/navigation/family';
import * as s from '@/core/values/shape';
import { type AddAction, ListScreen } from './ListScreen';
import { useFilteredList } from './useFilteredList';
import { type PageRequest, pageKeys } from './usePagedList';

type RegisterParams = { statusId?: number };

/** A list of master records that needs no state of its own. One that does composes `ListScreen` itself. */
type Register<Declared extends s.Declaration = s.Shape<unknown>> = {
  title: string;
  /** The shape of a row. */
  row: Declared;
  /** The body of a page's request. */
  body(request: PageRequest, filter: RegisterFilter, params: RegisterParams): object;
  renderRow(row: s.Of<Declared>): ReactElement;
  add?: AddAction;
  filterScreen?: FilterScreen<RegisterFilter>;
  searchOn?: 'typing' | 'submit';
  pageSize?: number;
};

type Props = { route: { name: string; params?: RegisterParams } };

/** The registers of a module, as a table by screen name. */
export const registers = (members: Members<Register>) => familyOf<Register, Props>(MasterListScreen, members);

/** An entry of that table. It gives `renderRow` the type of the declared row. */
export const register = <Declared extends s.Declaration>(settings: Register<Declared>): Register => ({
  ...settings,
  row: s.from(settings.row),
});

function MasterListScreen({ settings, route: { params = {} } }: Props & { settings: Register }) {
  const { title, row, body, renderRow, add, filterScreen, searchOn = 'submit', pageSize } = settings;
  const list = useFilteredList(
    registerFilter(filterScreen),
    (request, filter) => post('voucher_list_data', body(request, filter, params), pageOf(row)),
    { pageSize },
  );
  return <ListScreen title={title} list={list} add={add} search={{ on: searchOn }} renderRow={renderRow} />;
}

/** The fields that all registers send: the kind of record and the page. */
export const masterList = (voucherType: number, request: PageRequest) => ({
  master_type: 2,
  voucher_type: voucherType,
  ...pageKeys('general', request),
});

/** The filter's fields of a request; an empty filter leaves them out. */
export const filterFields = ({ StatusId, StartDate, EndDate }: RegisterFilter) => ({
  voucher_status: StatusId,
  start_date: StartDate,
  end_date: EndDate,
});
