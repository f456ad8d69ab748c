import { StyleSheet } from 'react-native';
import { PagedList } from '@/core/lists/PagedList';
import { usePagedList } from '@/core/lists/usePagedList';
import { BottomSheet } from '@/core/modals/BottomSheet';
import { usePOSVariables } from '@/core/session/variables';
import { colors, space, touch } from '@/core/theme';
import { withCode } from '@/core/values/withCode';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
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
    <PagedList
      list={places}
      searchPlaceholder={`Search ${subject}`}
      renderRow={(place) => {
        const isCurrent = place.guid_id === current;
        const onPress = () => {
          void choose(place);
          onChosen();
        };
        return (
          <Touchable aria-current={isCurrent} onPress={onPress} style={[styles.row, isCurrent && styles.current]}>
            <Icon
              name={isCurrent ? icon : `${icon}-outline`}
              size={22}
              color={isCurrent ? colors.brand : colors.textSoft}
            />
            <Text variant="large" tone={isCurrent ? 'brand' : 'default'} strong={isCurrent} style={styles.name}>
              {withCode(place.code, place.name)}
            </Text>
          </Touchable>
        );
      }}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: touch.button,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(4),
    paddingVertical: space(2),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  current: { backgroundColor: colors.brandSoft },
  name: { flex: 1 },
});
