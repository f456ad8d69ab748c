/*
 * Shows the styles of one audit and gathers the steps its status allows: scanning, reverse
 * scanning, completion and the variances report. Each load of the list fetches the audit first,
 * keeps it in state, then fetches the styles with the facility id from that record. The scan
 * buttons, the style rows, the footer and the report all work from that stored record, so none of
 * them can act before it has arrived.
 */
import { useState } from 'react';
import { usePendingCount } from '@/core/backend/pending';
import { pageFailure } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { HeaderButton } from '@/core/frame/HeaderButton';
import { ListScreen } from '@/core/lists/ListScreen';
import { usePagedList } from '@/core/lists/usePagedList';
import { go } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';
import { Fact } from '@/core/widgets/Fact';
import {
  type AuditStyle,
  type AuditStyleRow,
  codesOf,
  loadAudit,
  loadStyles,
  offersOf,
  type StockAuditRecord,
  searched,
} from './audit';
import { CountRow } from './CountRow';
import { confirmAuditStep, useAuditActions } from './useAuditActions';
import { VariancesReport } from './VariancesReport';

interface AuditStylesProps {
  guid: string;
  name?: string;
  onOpenStyle: (style: AuditStyle) => void;
}

/** An audit's styles with their counts, and all that its status allows. */
export function AuditStyles({ guid, name, onOpenStyle }: AuditStylesProps) {
  const [audit, setAudit] = useState<StockAuditRecord>();
  const [isReportOpen, setReportOpen] = useState(false);

  // Both requests run again on each load, so the status is as fresh as the rows. The search is
  // applied here to the whole list of styles, by `box_code` alone, and the total is then the
  // number of matches.
  const list = usePagedList(async ({ search }) => {
    const record = await loadAudit(guid);
    if (!isSuccess(record)) return pageFailure(record);
    // Stored before the styles are requested, so the buttons follow the new status even when the
    // second request fails. A failed audit request leaves the previous record in place.
    setAudit(record.Response);
    const styles = await loadStyles(guid, record.Response.facility_row_id);
    if (!isSuccess(styles)) return pageFailure(styles);
    return searched(styles.Response, search, ({ box_code }) => [box_code]);
  });

  // A count of codes above 0 holds back completion and the stock update, but not the mail.
  const actionButton = useAuditActions({
    name,
    codes: usePendingCount(codesOf(audit?.row_id)),
    onCompleted: () => setReportOpen(true),
  });

  function openStyle({ box_id, box_code }: AuditStyleRow) {
    if (!audit) return;
    onOpenStyle({
      flag: 'Variants',
      styleId: box_id,
      styleCode: box_code,
      stockAuditGuid: audit.guid_id,
      stockAuditId: audit.row_id,
      facilityId: audit.facility_row_id,
    });
  }

  async function reverseScan() {
    const message = 'This action will reduce the inventory count scanned previously!';
    if (audit && (await confirmAuditStep(name, message))) scan(audit, 'remove');
  }

  // Without a status `offersOf` answers that counting is offered, which is why `canCount` tests
  // for the audit as well.
  const offers = offersOf(audit?.status);
  const canCount = audit && offers.counting;
  // The audit is set while the styles are still loading, so the footer also waits for the list's
  // total.
  const hasLoaded = audit && list.total !== undefined;
  return (
    <>
      <ListScreen
        title="Styles"
        list={list}
        search={{ on: 'submit' }}
        right={canCount ? <HeaderButton title="Reverse Scan" onPress={reverseScan} /> : undefined}
        besideSearch={canCount && <Button title="Scan" icon="scan" onPress={() => scan(audit, 'add')} />}
        renderRow={(style) => (
          <CountRow
            picture={style.image_url}
            title={style.box_code}
            count={style.quantity}
            onPress={() => openStyle(style)}
          >
            <Fact label="No of SKUs :" value={style.total_items} />
          </CountRow>
        )}
        footer={
          hasLoaded && (
            <>
              {offers.variances && (
                <Button
                  title="Variances Report"
                  kind={offers.counting ? 'outline' : 'primary'}
                  onPress={() => setReportOpen(true)}
                />
              )}
              {offers.counting && <Button {...actionButton('complete', audit)} />}
            </>
          )
        }
      />
      {audit && (
        <VariancesReport
          audit={audit}
          actionButton={actionButton}
          visible={isReportOpen}
          onClose={() => setReportOpen(false)}
        />
      )}
    </>
  );
}

/**
 * The scan type decides the sign of each count: 'add' sends 1 and 'remove' sends -1 for a code.
 */
const scan = ({ row_id, facility_row_id }: StockAuditRecord, scanType: 'add' | 'remove') =>
  go('BPMAuditScan', { flag: 'audit', scanType, stockAuditId: row_id, facilityId: facility_row_id });
