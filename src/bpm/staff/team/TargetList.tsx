import { useState } from 'react';
import type { PageOf } from '@/core/backend/responses';
import type { FilterScreen, RegisterFilter } from '@/core/filters/listFilters';
import { TileGrid } from '@/core/homes/TileGroup';
import { ListScreen, type SearchSettings } from '@/core/lists/ListScreen';
import { type RecordLine, RecordRow } from '@/core/lists/RecordRow';
import { useFilteredList } from '@/core/lists/useFilteredList';
import type { PageRequest } from '@/core/lists/usePagedList';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { useModal } from '@/core/modals/useModal';
import { Button } from '@/core/widgets/Button';
import { tell } from '@/platform/feedback';
import { settings as buildSettings } from '@/settings';
import { BPMAdminShiftsAssign } from '../assign/BPMAdminShiftsAssign';
import { RadioDot } from '../RadioDot';
import { staffFilter } from '../staffFilter';
import { useSelection } from '../useSelection';

/** A team member or a store. */
export type Target = { id: number; name: string; picture: string; lines: RecordLine[] };

export type TargetListSettings = {
  title: string;
  flag: 'Team' | 'Stores';
  load(request: PageRequest): Promise<PageOf<Target>>;
  search?: SearchSettings;
  filterScreen?: FilterScreen<RegisterFilter>;
  /** What a tap does outside select mode. Without it a tap always selects. */
  open?(target: Target): void;
};

const actions = [
  { name: 'Shifts', icon: 'time-outline', picture: buildSettings.shiftsPicture, navigateTo: '' },
] as const;

/** The people or stores below the user, several of which can be given a shift at once. */
export function TargetList({ settings }: { settings: TargetListSettings }) {
  const { title, flag, load, search, filterScreen, open } = settings;
  const list = useFilteredList(staffFilter(filterScreen), load);
  const selection = useSelection<number>();
  const { filter, opening } = list;
  // A finished search leaves an empty filter, and dates picked by hand have the id 0.
  const isFiltered = 'DateId' in filter && (filter.DateId !== opening.DateId || filter.StatusId !== opening.StatusId);
  // A search can take selected rows out of the list, and the panel still names them.
  const [names, setNames] = useState<Record<number, string>>({});
  const modal = useModal<'actions' | 'assign'>();
  const tapSelects = selection.isOn || !open;

  const select = ({ id, name }: Target) => {
    selection.toggle(id);
    setNames((before) => ({ ...before, [id]: name }));
  };

  const renderRow = (target: Target) => {
    const selected = tapSelects ? selection.ids.includes(target.id) : undefined;
    const showsMark = selection.isOn || selected;
    return (
      <RecordRow
        title={target.name}
        lines={target.lines}
        picture={target.picture}
        selected={selected}
        right={tapSelects ? showsMark && <RadioDot selected={selected === true} /> : undefined}
        onPress={() => (tapSelects ? select(target) : open(target))}
      />
    );
  };

  return (
    <>
      <ListScreen
        title={title}
        list={list}
        search={search}
        note={isFiltered ? "The filter doesn't narrow this list." : undefined}
        right={selection.modeSwitch}
        renderRow={renderRow}
        footer={
          tapSelects ? (
            <Button title="Actions" count={selection.ids.length || undefined} onPress={() => modal.open('actions')} />
          ) : null
        }
      />
      <BottomSheet visible={modal.subject === 'actions'} onClose={modal.close} title="Actions">
        <TileGrid
          tiles={actions}
          columns={5}
          onPress={() => (selection.ids.length > 0 ? modal.open('assign') : tell('Please select team!'))}
        />
      </BottomSheet>
      {modal.subject === 'assign' ? (
        <BPMAdminShiftsAssign
          panel={{ title: 'Assign Shift', onClose: modal.close }}
          selectedIdsArray={selection.ids}
          flag={flag}
          nameOf={(id) => names[id]}
          closeF={modal.close}
        />
      ) : null}
    </>
  );
}
