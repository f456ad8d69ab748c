import { asPage } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { PagedList, ReloadButton } from '@/core/lists/PagedList';
import { RecordRow } from '@/core/lists/RecordRow';
import { usePagedList } from '@/core/lists/usePagedList';
import { Panel } from '@/core/modals/Panel';
import { colors } from '@/core/theme';
import { dateTimeText } from '@/core/values/dates';
import { toast } from '@/platform/feedback';
import { type DocumentKey, statusName } from '@/wms/public';
import { loadStageHistory, type OrderReferenceRow, type TrackStage } from './stages';

interface StageHistoryProps {
  order: DocumentKey;
  stage: TrackStage;
  onPick: (row: OrderReferenceRow) => void;
  onClose: () => void;
}

/** The documents of one stage that were made against an order. */
export function StageHistory({ order, stage, onPick, onClose }: StageHistoryProps) {
  const history = usePagedList(async () => {
    const result = await loadStageHistory(order, stage);
    if (!isSuccess(result)) toast('Something went wrong!');
    return asPage(result);
  });

  return (
    <Panel
      visible
      title={`${stage.name} History`}
      right={<ReloadButton list={history} color={colors.onBrand} />}
      onClose={onClose}
    >
      <PagedList
        list={history}
        renderRow={(row) => (
          <RecordRow
            wide
            title={row.reference_voucher_number}
            picture={row.image_url}
            lines={[
              ['Status :', statusName(row.voucher_status)],
              ['Created On:', dateTimeText(row.created_date)],
            ]}
            badge={{ text: String(row.total_quantity), tone: 'brand' }}
            onPress={() => onPick(row)}
          />
        )}
      />
    </Panel>
  );
}
