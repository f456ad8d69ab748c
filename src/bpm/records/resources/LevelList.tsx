import { QOVStringConsts } from '@/core/constants/enums';
import { Screen } from '@/core/frame/Screen';
import { PagedList, ReloadButton } from '@/core/lists/PagedList';
import { RecordRow } from '@/core/lists/RecordRow';
import { usePagedList } from '@/core/lists/usePagedList';
import type { ScreenProps } from '@/core/navigation/navigation';
import { colors } from '@/core/theme';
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
    <Screen title={route.params?.name || 'Category'} right={<ReloadButton list={list} color={colors.onBrand} />}>
      <PagedList
        list={list}
        reloadInHeader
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
    </Screen>
  );
}
