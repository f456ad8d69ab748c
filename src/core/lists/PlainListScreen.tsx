import type { ReactNode } from 'react';
import { Screen } from '@/core/frame/Screen';
import { colors } from '@/core/theme';
import { PagedList, type PagedListProps, ReloadButton } from './PagedList';

interface PlainListScreenProps<Row> extends Pick<PagedListProps<Row>, 'list' | 'renderRow' | 'keyOf'> {
  title: string;
  /** Follows the reload button in the header. */
  right?: ReactNode;
  footer?: ReactNode;
}

/** A list without a search box. Unlike `ListScreen`, it doesn't reload by itself. */
export function PlainListScreen<Row>({ title, right, footer, ...list }: PlainListScreenProps<Row>) {
  const buttons = (
    <>
      <ReloadButton list={list.list} color={colors.onBrand} />
      {right}
    </>
  );
  return (
    <Screen title={title} right={buttons} footer={footer}>
      <PagedList {...list} />
    </Screen>
  );
}
