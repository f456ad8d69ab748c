import { ListTop } from './ListTop';
import { ReloadButton } from './PagedList';
import { SearchBox } from './SearchBox';
import type { PagedRows } from './usePagedList';

/** The panel above a list that is only searched. */
export const SearchTop = <Row,>({ list, placeholder }: { list: PagedRows<Row>; placeholder: string }) => (
  <ListTop>
    <SearchBox placeholder={placeholder} value={list.search} onChange={list.setSearch} onSubmit={list.submitSearch} />
    <ReloadButton list={list} />
  </ListTop>
);
