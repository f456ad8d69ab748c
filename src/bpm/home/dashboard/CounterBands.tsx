import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import Animated, { FadeInUp } from 'react-native-reanimated';
import { post } from '@/core/backend/legacy/requests';
import { useRequest } from '@/core/backend/legacy/useRequest';
import type { APICallResult } from '@/core/backend/result';
import { openByName } from '@/core/navigation/navigation';
import { colors, FontSize, space, touch } from '@/core/theme';
import { type PeriodDates, periodDates } from '@/core/values/periods';
import { IconButton } from '@/core/widgets/IconButton';
import type { HomePeriod } from '../periods';
import { type CounterName, counters, type DashboardCounts, type DashboardView, listBehind } from './counters';

const ask =
  (name: CounterName) =>
  ({ fromDate, toDate }: PeriodDates): Promise<APICallResult<DashboardCounts>> =>
    post(counters[name].operation, { start_date: fromDate, end_date: toDate });

const askFor = { tasks: ask('tasks'), support: ask('support'), visits: ask('visits') };

/** What waits for the user and for the team, in one request for each counter. */
export function useCounters() {
  const answers = {
    tasks: useRequest(askFor.tasks, { keptAs: 'tasks' }),
    support: useRequest(askFor.support, { keptAs: 'support' }),
    visits: useRequest(askFor.visits, { keptAs: 'visits' }),
  };
  function load(names: readonly CounterName[], { name: period }: HomePeriod) {
    for (const name of names) answers[name].load(periodDates(period));
  }
  /** The counts as the last session knew them, until the new ones come. */
  function recall({ name: period }: HomePeriod) {
    for (const { recall } of Object.values(answers)) recall(periodDates(period));
  }
  return { ...answers, load, recall };
}

interface CounterBandsProps {
  /** Those that the user may see. */
  names: readonly CounterName[];
  counts: ReturnType<typeof useCounters>;
  view: DashboardView;
  period: HomePeriod;
}

/** What is pending and, unfolded, what waits for the user's approval. Each number leads to what it counts. */
export function CounterBands({ names, counts, view, period }: CounterBandsProps) {
  const [isUnfolded, setUnfolded] = useState(false);
  const isSummary = view === 'Summary';
  if (names.length === 0) return null;

  const columns = (band: 'mine' | 'toBeResolved') =>
    names.map((name) => {
      const { asked, answer, message } = counts[name];
      const { label, pending, toApprove } = counters[name];
      const read = band === 'mine' ? pending[view] : toApprove;
      return (
        <Counter
          key={name}
          label={label}
          count={answer ? read(answer) : undefined}
          failed={!answer && message !== ''}
          onPress={() => {
            // The days that were counted: past midnight "Today" means others.
            const { screen, params } = listBehind(name, band, view, asked ?? periodDates(period.name));
            openByName(screen, params);
          }}
        />
      );
    });

  return (
    <View style={styles.bands}>
      <View style={styles.band}>
        <Head line={isSummary ? 'My Activities' : 'Team Activities'} word="Pending" />
        {columns('mine')}
        {isSummary ? (
          <IconButton
            icon={isUnfolded ? 'chevron-up' : 'chevron-down'}
            label={isUnfolded ? 'Hide what to approve' : 'Show what to approve'}
            color={colors.onBrand}
            onPress={() => setUnfolded(!isUnfolded)}
          />
        ) : null}
      </View>
      {isSummary && isUnfolded ? (
        <Animated.View entering={FadeInUp.duration(180)} style={[styles.band, styles.lower]}>
          <Head line="Activities to be" word="Approved" />
          {columns('toBeResolved')}
          <View style={styles.underChevron} />
        </Animated.View>
      ) : null}
    </View>
  );
}

const Head = ({ line, word }: { line: string; word: string }) => (
  <View style={styles.head}>
    <Text style={styles.headLine} maxFontSizeMultiplier={1.3}>
      {line}
    </Text>
    <Text style={styles.headWord} maxFontSizeMultiplier={1.3}>
      {word}
    </Text>
  </View>
);

type CounterProps = { label: string; count?: number; failed: boolean; onPress: () => void };

function Counter({ label, count, failed, onPress }: CounterProps) {
  return (
    <Pressable
      role="button"
      aria-label={count === undefined ? label : `${label}, ${count}`}
      onPress={onPress}
      style={({ pressed }) => [styles.counter, pressed && styles.pressed]}
    >
      <Text style={styles.label} numberOfLines={1} maxFontSizeMultiplier={1.3}>
        {label}
      </Text>
      <Text style={styles.count} numberOfLines={1} adjustsFontSizeToFit maxFontSizeMultiplier={1.3}>
        {count ?? (failed ? '–' : '\u00a0')}
      </Text>
    </Pressable>
  );
}

const lighterBrand = '#6166c8';

const styles = StyleSheet.create({
  bands: { backgroundColor: lighterBrand },
  band: { minHeight: 56, flexDirection: 'row', alignItems: 'center', paddingLeft: space(4), paddingRight: space(1) },
  lower: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: 'rgba(255,255,255,0.4)' },
  head: { flex: 1.25 },
  headLine: { color: colors.onBrand, fontSize: FontSize.s },
  headWord: { color: colors.onBrand, fontSize: FontSize.m, fontWeight: 'bold' },
  counter: {
    flex: 1,
    minHeight: touch.min,
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: 'rgba(255,255,255,0.5)',
  },
  pressed: { opacity: 0.6 },
  label: { color: colors.onBrand, fontSize: FontSize.m },
  count: { color: colors.onBrand, fontSize: FontSize.xl, fontWeight: 'bold' },
  underChevron: { width: touch.min },
});
