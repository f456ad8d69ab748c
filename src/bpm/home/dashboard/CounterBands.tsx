import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInUp } from 'react-native-reanimated';
import { useRequest } from '@/core/backend/useRequest';
import { openByName } from '@/core/navigation/navigation';
import { colors, space, touch } from '@/core/theme';
import { unknownFigure } from '@/core/values/numbers';
import type { PeriodDates } from '@/core/values/periods';
import { IconButton } from '@/core/widgets/IconButton';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { type Band, type CounterName, counters, counterTarget, type DashboardView } from './counters';

interface CounterBandsProps {
  /** The counters that the user may see. */
  names: readonly CounterName[];
  view: DashboardView;
  dates: PeriodDates;
  counts: ReturnType<typeof useCounts>;
}

/** The counts of the named counters. They load each time `enabled` turns true. */
export function useCounts(names: readonly CounterName[], dates: PeriodDates, enabled: boolean) {
  return {
    tasks: useRequest(counters.tasks.load, dates, { enabled: enabled && names.includes('tasks') }),
    support: useRequest(counters.support.load, dates, { enabled: enabled && names.includes('support') }),
    visits: useRequest(counters.visits.load, dates, { enabled: enabled && names.includes('visits') }),
  };
}

/** Pending counts and, when expanded, those waiting for the user's approval. Each opens its list. */
export function CounterBands({ names, view, dates, counts }: CounterBandsProps) {
  const [isExpanded, setExpanded] = useState(false);
  const isSummary = view === 'Summary';
  if (names.length === 0) return null;

  const columns = (band: Band) =>
    names.map((name) => {
      const { data, message } = counts[name];
      const { navigateTo, params } = counterTarget(name, band, view, dates);
      return (
        <Counter
          key={name}
          label={counters[name].label}
          count={data?.[band === 'mine' ? view : 'toApprove']}
          failed={message !== ''}
          onPress={() => openByName(navigateTo, params)}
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
            icon={isExpanded ? 'chevron-up' : 'chevron-down'}
            label={isExpanded ? 'Hide what to approve' : 'Show what to approve'}
            color={colors.onBrand}
            onPress={() => setExpanded(!isExpanded)}
          />
        ) : null}
      </View>
      {isSummary && isExpanded ? (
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
    <Text variant="caption" tone="onBrand" maxFontSizeMultiplier={1.3}>
      {line}
    </Text>
    <Text strong tone="onBrand" maxFontSizeMultiplier={1.3}>
      {word}
    </Text>
  </View>
);

type CounterProps = { label: string; count?: number; failed: boolean; onPress: () => void };

function Counter({ label, count, failed, onPress }: CounterProps) {
  return (
    <Touchable aria-label={count === undefined ? label : `${label}, ${count}`} onPress={onPress} style={styles.counter}>
      <Text tone="onBrand" numberOfLines={1} maxFontSizeMultiplier={1.3}>
        {label}
      </Text>
      <Text variant="figure" tone="onBrand" numberOfLines={1} adjustsFontSizeToFit maxFontSizeMultiplier={1.3}>
        {count ?? (failed ? unknownFigure : '\u00a0')}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bands: { backgroundColor: colors.brandRaised },
  band: { minHeight: 60, flexDirection: 'row', alignItems: 'center', paddingLeft: space(4), paddingRight: space(1) },
  lower: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.onBrandSoft },
  head: { flex: 1.35 },
  counter: {
    flex: 1,
    minHeight: touch.min,
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: colors.onBrandSoft,
  },
  underChevron: { width: touch.min },
});
