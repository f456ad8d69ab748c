import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { SearchHeader } from '@/core/frame/SearchHeader';
import { PagedList } from '@/core/lists/PagedList';
import { RecordRow } from '@/core/lists/RecordRow';
import { usePagedList } from '@/core/lists/usePagedList';
import { Panel } from '@/core/modals/Panel';
import { type SkuRow, skuRow } from './materialDraft';

interface SkuSearchProps {
  /** 0 searches all categories. */
  categoryId: number;
  onPick: (sku: SkuRow) => void;
  onClose: () => void;
}

/** Open while it is mounted, so every opening starts with an empty search. */
export function SkuSearch({ categoryId, onPick, onClose }: SkuSearchProps) {
  const skus = usePagedList(({ search, size, page }) =>
    post(
      'bring_sku_by_search',
      { location_id: categoryId, search_text: search, page_limit: size, page_number: page },
      pageOf(skuRow),
    ),
  );
  return (
    <Panel
      visible
      title="SKU search"
      onClose={onClose}
      header={
        <SearchHeader
          placeholderTxt="Search by SKU/EAN.. "
          isAutoFocus={false}
          searchTextBack={skus.setSearch}
          onSubmitBackF={skus.submitSearch}
          backBtnHandle={onClose}
        />
      }
    >
      <PagedList
        list={skus}
        renderRow={(sku) => <RecordRow title={sku.email} lines={[sku.name]} onPress={() => onPick(sku)} />}
      />
    </Panel>
  );
}
