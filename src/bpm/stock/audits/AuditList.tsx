import { useState } from 'react';
import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { useRequest } from '@/core/backend/useRequest';
import { EnumTypes, QOVStringConsts } from '@/core/constants/enums';
import { DataConstants } from '@/core/constants/lists';
import { openingFilter, upToDate } from '@/core/filters/filters';
import type { ListFilter } from '@/core/filters/listFilters';
import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { useFilteredList } from '@/core/lists/useFilteredList';
import { go } from '@/core/navigation/navigation';
import type { FilterData } from '@/core/navigation/routeTypes';
import { currentUser } from '@/core/session/session';
import { loadStatuses } from '@/core/statuses/statuses';
import { GetCorrespondingName } from '@/core/values/lookups';
import { last30DaysToNow } from '@/core/values/periods';
import { withCode } from '@/core/values/withCode';
import { statusTones } from './audit';
import { type AuditListRow, auditRow, listBody } from './listPage';

const opening = () => ({ ...openingFilter(), ...last30DaysToNow() });

/** The default period ends at a time of day. A search returns to it. */
const periodFilter: ListFilter<FilterData> = {
  screen: 'BPMStockAuditListFilter',
  opening,
  upToDate,
  afterSearch: opening,
};

/** The company's stock audits of a period, by status. */
export function AuditList() {
  const [status, setStatus] = useState<number>(EnumTypes.STOCK_AUDIT_STATUS.Pending);
  const list = useFilteredList(periodFilter, (request, { fromDate, toDate }) => {
    const body = listBody(request, { companyCode: currentUser().CompanyCode, status, fromDate, toDate });
    return post('voucher_list_data', body, pageOf(auditRow));
  });
  // The tabs are fixed. They appear once this request ends, whatever its result.
  const statuses = useRequest(loadStatuses, QOVStringConsts.DynamicCycleCount);

  function showStatus(chosen: number) {
    setStatus(chosen);
    list.reload();
  }

  const tabs = { options: DataConstants.StockAuditStatusData, value: status, onChange: showStatus };
  return (
    <ListScreen
      title="Stock Audit"
      list={list}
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
      badge={{ text: statusName, tone: statusTones[voucher_status ?? 0] }}
      lines={[number, created_date]}
      onPress={() => go('BPMStockAudit', { flag: 'Styles', guid_id, name: withCode(name, number) })}
    />
  );
}
