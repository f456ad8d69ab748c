import { useState } from 'react';
import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { EnumTypes, QOVStringConsts } from '@/core/constants/enums';
import { DataConstants } from '@/core/constants/lists';
import { type ListFilter, last30Days } from '@/core/filters/listFilters';
import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { useFilteredList } from '@/core/lists/useFilteredList';
import { go } from '@/core/navigation/navigation';
import type { FilterData } from '@/core/navigation/routeTypes';
import { currentUser } from '@/core/session/session';
import { loadStatuses } from '@/core/statuses/statuses';
import { GetCorrespondingName } from '@/core/values/lookups';
import { StatusLine } from '@/core/widgets/Badge';
import { statusTones } from './audit';
import { type AuditListRow, auditRow, listBody } from './listPage';

/** Empty until the user applies a period, and again after a search, so that the filter screen opens on its defaults. */
const periodFilter: ListFilter<Partial<FilterData>> = {
  screen: 'BPMStockAuditListFilter',
  opening: () => ({}),
  afterSearch: () => ({}),
};

/** The company's stock audits of a period, by status. */
export function AuditList() {
  const [status, setStatus] = useState<number>(EnumTypes.STOCK_AUDIT_STATUS.Pending);
  // It ends at a time of day: reading the clock per request would give each page another period.
  const [defaultPeriod, setDefaultPeriod] = useState(() => last30Days());
  const list = useFilteredList(periodFilter, (request, filter) => {
    const fromDate = filter.fromDate ?? defaultPeriod.StartDate;
    const toDate = filter.toDate ?? defaultPeriod.EndDate;
    const body = listBody(request, { companyCode: currentUser().CompanyCode, status, fromDate, toDate });
    return post('voucher_list_data', body, pageOf(auditRow));
  });
  // The tabs are fixed. They appear once this request ends, whatever its result.
  const statuses = useRequest(loadStatuses, QOVStringConsts.DynamicCycleCount);

  function setSearch(text: string) {
    setDefaultPeriod(last30Days());
    list.setSearch(text);
  }

  function showStatus(chosen: number) {
    setStatus(chosen);
    list.reload();
  }

  const tabs = { options: DataConstants.StockAuditStatusData, value: status, onChange: showStatus };
  return (
    <ListScreen
      title="Stock Audit"
      list={{ ...list, setSearch }}
      tabs={statuses.isLoading ? undefined : tabs}
      renderRow={(audit) => <AuditRow {...audit} />}
    />
  );
}

function AuditRow({ guid_id, name, number, created_date, voucher_status }: AuditListRow) {
  const statusName = GetCorrespondingName(DataConstants.StockAuditStatusData, voucher_status);
  return (
    <RecordRow
      title={name}
      lines={[number, created_date]}
      onPress={() => go('BPMStockAudit', { flag: 'Styles', guid_id })}
    >
      <StatusLine text={statusName} tone={statusTones[voucher_status ?? 0]} />
    </RecordRow>
  );
}
