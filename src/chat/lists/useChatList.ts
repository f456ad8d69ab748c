import { useReturn } from '@/core/focus/useReturn';
import { usePagedList } from '@/core/lists/usePagedList';

/** A paged list that loads afresh, and without its search text, whenever the user returns to it. */
export function useChatList<Row>(load: Parameters<typeof usePagedList<Row>>[0]) {
  const list = usePagedList(load);
  useReturn(() => (list.search ? list.setSearch('') : list.renew()));
  return list;
}
