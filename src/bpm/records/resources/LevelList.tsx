import { QOVStringConsts } from '@/core/constants/enums';
import { PlainListScreen } from '@/core/lists/PlainListScreen';
import { RecordRow } from '@/core/lists/RecordRow';
import { usePagedList } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { type LevelRow, loadChildren } from './resources';

/** The sections of a department, or the divisions of a section. */
export function LevelList({ navigation, route }: ScreenProps<'BPMStoresCommonList'>) {
  const list = usePagedList(() => loadChildren(route.params));

  const open = (row: LevelRow) => {
    const isDivision = row.voucher_type === QOVStringConsts.SectionDivisions;
    const level = { type: row.voucher_type, name: row.name, dataRow: row };
    navigation.push(isDivision ? 'BPMStoreResourceList' : 'BPMStoresCommonList', level);
  };

  return (
    <PlainListScreen
      title={route.params?.name || 'Category'}
      list={list}
      renderRow={(row) => (
        <RecordRow
          icon="document-outline"
          title={row.name}
          lines={[row.code]}
          badge={row.itemCount > 0 ? { text: String(row.itemCount), tone: 'danger' } : undefined}
          onPress={() => open(row)}
        />
      )}
    />
  );
}
