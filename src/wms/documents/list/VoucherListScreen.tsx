import type { ReactElement } from 'react';
import { GetPageTitle } from '@/core/constants/titles';
import { ListScreen } from '@/core/lists/ListScreen';
import type { VoucherListRequest } from '@/core/navigation/routeTypes';
import type { RowLine } from '../../documentTypes';
import { type VoucherRequest, voucherListRow } from '../listRow';
import { useVoucherList } from './useVoucherList';
import { VoucherRow } from './VoucherRow';

interface VoucherListScreenProps {
  params: VoucherListRequest;
  rowLines?: readonly RowLine[];
  onDetails: (document: VoucherRequest) => void;
  onItems: (document: VoucherRequest) => void;
  /** The right end of the header. */
  right?: ReactElement;
}

/** The documents of one type. Each module chooses the row's lines and where a row leads. */
export function VoucherListScreen({ params, rowLines = [], onDetails, onItems, right }: VoucherListScreenProps) {
  const { voucherType, masterType } = params;
  const list = useVoucherList(params, voucherListRow);
  return (
    <ListScreen
      title={GetPageTitle('list', voucherType)}
      list={list}
      right={right}
      keyOf={(row) => row.guid_id}
      renderRow={(row) => {
        const document = { voucherDataFromList: row, voucherType, masterType };
        return (
          <VoucherRow
            row={row}
            lines={rowLines}
            onDetails={() => onDetails(document)}
            onItems={() => onItems(document)}
          />
        );
      }}
    />
  );
}
