import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, RefreshControl, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useChanges } from '@/core/backend/changes';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { post } from '@/core/backend/legacy/requests';
import type { PageOf } from '@/core/backend/legacy/responses';
import { FilterDataChips } from '@/core/filters/FilterDataChips';
import { openingFilter, upToDate } from '@/core/filters/filters';
import { Screen } from '@/core/frame/Screen';
import { go, openByName, type ScreenProps } from '@/core/navigation/navigation';
import type { FilterData } from '@/core/navigation/routeTypes';
import { useFocus } from '@/core/navigation/useFocus';
import { useSession } from '@/core/session/session';
import { colors, FontSize, radius, shadow, space, touch } from '@/core/theme';
import { Icon } from '@/core/widgets/Icon';
import { IconButton } from '@/core/widgets/IconButton';
import { Message } from '@/core/widgets/Message';
import { Segments } from '@/core/widgets/Segments';
import {
  type CountedKind,
  type CountView,
  countRequest,
  countsOf,
  kindsFor,
  listBehind,
  type StatusCount,
} from './statusCounts';

/** How many tasks, tickets and stationery requests stand in which status; each count leads to its list. */
export function Tasks({ route }: ScreenProps<'BPMStore'>) {
  const user = useSession((session) => session.UserData);
  const [kinds] = useState(() => kindsFor(user?.Permissions));
  const [opening] = useState(() => openingFilter({ ...route.params, categories: ['Date Range'] }));
  const [view, setView] = useState<CountView>({
    filter: opening,
    isTeam: user?.IsManager ?? false,
    isToBeApproved: false,
  });
  const [chosen, setChosen] = useState(kinds[0]?.name ?? '');
  const counts = useStatusCounts(kinds, view);

  const change = (part: Partial<CountView>) => setView({ ...view, ...part });
  const applyFilter = (filter: FilterData) => setView((current) => ({ ...current, filter: upToDate(filter) }));
  // The tab lives for days, and its period ends today.
  useFocus(() => setView(viewOfToday), { wakes: true });
  const kind = kinds.find(({ name }) => name === chosen);

  return (
    <Screen
      title="Tasks"
      right={
        <FilterLink onPress={() => go('BPMStoreFilter', { filterData: view.filter, filterCallBack: applyFilter })} />
      }
    >
      <View style={styles.controls}>
        <View style={styles.line}>
          <View style={styles.wide}>
            <FilterDataChips filter={view.filter} opening={opening} onChange={applyFilter} />
          </View>
          {user?.IsManager ? <WhoseSwitch isTeam={view.isTeam} onChange={(isTeam) => change({ isTeam })} /> : null}
        </View>
        <View style={[styles.line, styles.inset]}>
          <View style={styles.wide}>
            <Segments options={kinds.map(({ name }) => ({ id: name, name }))} value={chosen} onChange={setChosen} />
          </View>
          <ApprovalToggle isOn={view.isToBeApproved} onPress={() => change({ isToBeApproved: !view.isToBeApproved })} />
        </View>
      </View>
      {kind ? <Counts kind={kind} view={view} counts={counts[kind.name]} onReload={() => change({})} /> : null}
    </Screen>
  );
}

const viewOfToday = (view: CountView): CountView => {
  const filter = upToDate(view.filter);
  return filter === view.filter ? view : { ...view, filter };
};

/**
 * Counts one kind after the other; a new view drops what an earlier one still waits for. What the user changes is
 * counted again, while the old counts stay in sight.
 */
function useStatusCounts(kinds: readonly CountedKind[], view: CountView) {
  const [known, setKnown] = useState<{ view?: CountView; counts: Record<string, PageOf<StatusCount>> }>({
    counts: {},
  });

  const newest = useRef(0);

  async function count(asked: CountView) {
    newest.current += 1;
    const place = newest.current;
    for (const kind of kinds) {
      const answer = await post('BringStatusWithCountByVoucherType', countRequest(kind, asked));
      if (place !== newest.current) return;
      setKnown((before) => ({
        view: asked,
        counts: { ...(before.view === asked && before.counts), [kind.name]: countsOf(answer) },
      }));
    }
  }
  const countNew = useEffectEvent(count);
  useEffect(() => {
    countNew(view);
  }, [view]);
  useChanges(() => count(view));

  return known.view === view ? known.counts : {};
}

interface CountsProps {
  kind: CountedKind;
  view: CountView;
  /** Absent while they load. */
  counts?: PageOf<StatusCount>;
  onReload: () => void;
}

function Counts({ kind, view, counts, onReload }: CountsProps) {
  if (!counts || 'message' in counts) return <LoadingOrError message={counts?.message ?? ''} onRetry={onReload} />;
  return (
    <ScrollView
      contentContainerStyle={styles.page}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onReload} />}
    >
      <Text style={styles.caption}>{captionOf(view)}</Text>
      {counts.rows.length > 0 ? (
        <View style={styles.card}>
          {counts.rows.map((row, place) => (
            <CountRow
              key={row.status_id}
              row={row}
              isFirst={place === 0}
              onPress={() => openByName(kind.screen, listBehind(kind, view, row.status_id))}
            />
          ))}
        </View>
      ) : (
        <Message text="No data found !!" hint="Choose another period" />
      )}
    </ScrollView>
  );
}

const captionOf = ({ isTeam, isToBeApproved }: CountView) =>
  (isTeam ? 'My team' : 'My own') + (isToBeApproved ? ', waiting for my approval' : '');

function CountRow({ row, isFirst, onPress }: { row: StatusCount; isFirst: boolean; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label={`${row.status_name}, ${row.count}`}
      onPress={onPress}
      android_ripple={{ color: colors.line }}
      style={({ pressed }) => [styles.row, !isFirst && styles.divided, pressed && styles.pressed]}
    >
      <Text style={styles.status}>{row.status_name}</Text>
      <Text style={[styles.count, row.count === 0 && styles.none]}>{row.count}</Text>
      <Icon name="chevron-forward" size={18} color={colors.textSoft} />
    </Pressable>
  );
}

function FilterLink({ onPress }: { onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.link, pressed && styles.pressed]}>
      <Text style={styles.linkText} maxFontSizeMultiplier={1.3}>
        Filter
      </Text>
    </Pressable>
  );
}

/** Fainter than the accent, so that the chosen one stands out. */
const unchosen = 'rgba(0,0,0,0.35)';

/** The user's own figures, or those of the team. */
function WhoseSwitch({ isTeam, onChange }: { isTeam: boolean; onChange: (isTeam: boolean) => void }) {
  return (
    <View style={styles.whose}>
      <IconButton
        icon="person-circle-outline"
        label="Mine"
        size={28}
        color={isTeam ? unchosen : colors.accent}
        onPress={() => onChange(false)}
      />
      <IconButton
        icon="people-circle-outline"
        label="My team"
        size={28}
        color={isTeam ? colors.accent : unchosen}
        onPress={() => onChange(true)}
      />
    </View>
  );
}

function ApprovalToggle({ isOn, onPress }: { isOn: boolean; onPress: () => void }) {
  return (
    <Pressable
      role="switch"
      aria-checked={isOn}
      aria-label="To be approved"
      onPress={onPress}
      style={({ pressed }) => [styles.toggle, pressed && styles.pressed]}
    >
      <Icon family="Feather" name="check-circle" size={25} color={isOn ? colors.accent : unchosen} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  controls: {
    gap: space(2),
    paddingVertical: space(3),
    backgroundColor: colors.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  inset: { paddingLeft: space(4), paddingRight: space(2) },
  wide: { flex: 1 },
  whose: { flexDirection: 'row', paddingRight: space(2) },
  toggle: { width: touch.min, height: touch.min, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  link: { minWidth: touch.min, minHeight: touch.min, alignItems: 'flex-end', justifyContent: 'center' },
  linkText: { color: colors.onBrand, fontSize: FontSize.headerText },
  page: { flexGrow: 1, gap: space(2), padding: space(4) },
  caption: { color: colors.textSoft, fontSize: FontSize.m },
  card: { overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.card, ...shadow },
  row: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingHorizontal: space(4),
    paddingVertical: space(2),
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  status: { flex: 1, color: colors.text, fontSize: FontSize.l },
  count: { color: colors.brand, fontSize: 24, fontWeight: '600' },
  none: { color: colors.textSoft, fontWeight: '400' },
});
