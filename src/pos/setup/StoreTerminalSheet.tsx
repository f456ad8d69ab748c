import { OptionRow } from '@/core/lists/OptionRow';
import { PagedList } from '@/core/lists/PagedList';
import { SearchTop } from '@/core/lists/SearchTop';
import { usePagedList } from '@/core/lists/usePagedList';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { withCode } from '@/core/values/withCode';
import { usePOSVariables } from '../variables';
import { chooseStore, chooseTerminal, loadStores, loadTerminals } from './till';

const modes = {
  store: { subject: 'Store', icon: 'business', held: 'POSStoreData', load: loadStores, choose: chooseStore },
  terminal: {
    subject: 'Terminal',
    icon: 'desktop',
    held: 'POSTerminalData',
    load: loadTerminals,
    choose: chooseTerminal,
  },
} as const;

export type SheetMode = keyof typeof modes;

interface StoreTerminalSheetProps {
  /** Undefined hides the sheet. */
  mode: SheetMode | undefined;
  /** The sheet's share of the window's height. */
  height: number;
  onClose: () => void;
}

/** Selects the store or the terminal of this till. */
export function StoreTerminalSheet({ mode, height, onClose }: StoreTerminalSheetProps) {
  return (
    <BottomSheet
      visible={mode !== undefined}
      title={mode && `Select ${modes[mode].subject}`}
      listHeight={height}
      onClose={onClose}
    >
      {mode ? <Places key={mode} mode={mode} onChosen={onClose} /> : null}
    </BottomSheet>
  );
}

function Places({ mode, onChosen }: { mode: SheetMode; onChosen: () => void }) {
  const { subject, icon, held, load, choose } = modes[mode];
  const places = usePagedList(load);
  const current = usePOSVariables((pos) => pos[held].guid_id);
  return (
    <>
      <SearchTop list={places} placeholder={`Search ${subject}`} />
      <PagedList
        list={places}
        renderRow={(place) => (
          <OptionRow
            label={withCode(place.code, place.name)}
            icon={icon}
            isCurrent={place.guid_id === current}
            onPress={() => {
              void choose(place);
              onChosen();
            }}
          />
        )}
      />
    </>
  );
}
