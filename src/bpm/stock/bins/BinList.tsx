import { post } from '@/core/backend/requests';
import { pageOf } from '@/core/backend/responses';
import { perform } from '@/core/backend/write';
import { EnumTypes } from '@/core/constants/enums';
import { openingFilter } from '@/core/filters/filters';
import { ListScreen } from '@/core/lists/ListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { RowActions } from '@/core/lists/RowActions';
import { pageKeys, usePagedList } from '@/core/lists/usePagedList';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { withCode } from '@/core/values/withCode';
import { Fact } from '@/core/widgets/Fact';
import { type BinRecord, binRecord, storeFields } from './bins';

/** The bins of the user's store. */
export function BinList({ route: { params } }: ScreenProps<'BPMBinList'>) {
  // The operation takes a status and a period, although the screen has no control for either.
  const list = usePagedList((request) => {
    const { fromDate, toDate } = openingFilter(params);
    const body = {
      ...pageKeys('product', request),
      voucher_status: params?.statusId ?? EnumTypes.TASK_STATUS.Pending,
      tasks_ids: '',
      start_date: fromDate,
      end_date: toDate,
      ...storeFields(),
    };
    return post('bring_all_bins_in_store', body, pageOf(binRecord, 'bins'));
  });

  async function remove(bin: BinRecord) {
    const { binId, name, area } = bin;
    const result = await perform(
      'remove_bin_in_store',
      { ...storeFields(), binId, name, area },
      {
        sets: binId,
        confirm: { title: 'Are you sure?', message: `Delete the bin ${nameOf(bin)}?`, danger: true },
        done: 'Deleted successfully!',
        failed: 'Failed to delete!',
      },
    );
    if (result.outcome === 'refused') list.refuse(result.message);
  }

  return (
    <ListScreen
      title="Bins"
      list={list}
      add={{ title: 'Add Bin', onPress: () => go('BPMBinAdd') }}
      search={{ onScan: scanCode }}
      renderRow={(bin) => <BinRow bin={bin} onDelete={() => remove(bin)} />}
    />
  );
}

const nameOf = ({ binId, name }: BinRecord) => withCode(binId ?? '', name ?? '');

function scanCode(onCode: (code: string) => void) {
  go('ScanForWeb', {
    camOpenType: 'scan',
    captureType: 'scan',
    captureResultType: 'image_url',
    scanResultBackF: (result) => result.isSuccess && onCode(result.fileData.url),
  });
}

function BinRow({ bin, onDelete }: { bin: BinRecord; onDelete: () => void }) {
  const actions = [
    { title: 'Delete', danger: true, onPress: onDelete },
    { title: 'Edit', onPress: () => go('BPMBinAdd', { item: bin, type: 'edit' }) },
    { title: 'Item Scan', onPress: () => go('BPMBinToBinTransfer', { pageType: 'binItems', binData: bin }) },
  ];
  return (
    <RecordRow icon="grid-outline" title={nameOf(bin)} footer={<RowActions actions={actions} />}>
      <Fact label="Location :" value={bin.area ?? ''} />
    </RecordRow>
  );
}
