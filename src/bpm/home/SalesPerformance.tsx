/*
 * Shows sales on three pages in a horizontal strip that only the tabs can turn, as swiping is off.
 * The parent passes in the loaded answers; this code keeps just the current page, the pages seen
 * so far and the measured width. A tab press updates the first two and scrolls the strip, and a
 * page's content mounts once it has been seen and the width is known. After that it stays mounted,
 * so turning back doesn't load a chart again.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { type ChartTree, type ColumnChartPayload, columnChart } from '@/core/charts';
import { useSession } from '@/core/session';
import { colors, FontSize, space, touch } from '@/core/theme';
import type { useAnswer } from '@/core/useAnswer';
import { ArcGauge } from '@/core/widgets/ArcGauge';
import { Card } from '@/core/widgets/Card';
import { ChartWebView } from '@/core/widgets/ChartWebView';
import { Message } from '@/core/widgets/Message';
import type { HomePeriod } from './periods';
import { amountText, gaugeSize, type Sales, type SalesAnswer, salesFigures } from './sales';

/**
 * The index is the page number everywhere below, so `contents` must keep this order.
 */
const pages = ['To date', 'Hourly', 'Daily'] as const;

/** Sales against target: a gauge for the period, today's hours and the period's days. `useSales` gives the figures. */
export function SalesPerformance({ sales, period }: { sales: Sales; period: HomePeriod }) {
  const [current, setCurrent] = useState(0);
  // Starts with the first page, which shows without a press. Repeated numbers do no harm, since
  // the list is only asked whether it includes a page.
  const [seen, setSeen] = useState<readonly number[]>([0]);
  // 0 until the first layout; nothing is drawn inside the pages before that.
  const [width, setWidth] = useState(0);
  const strip = useRef<ScrollView>(null);

  // The offset is the page number times the width: at a width of 360, page 2 starts at 720.
  const turnTo = (page: number) => {
    setCurrent(page);
    setSeen((before) => [...before, page]);
    strip.current?.scrollTo({ x: page * width, animated: true });
  };

  // Creating these elements mounts nothing yet; a component runs only when its element is placed
  // in the strip.
  const contents = [
    <ToDate key="to date" {...sales.summary} period={period.name} />,
    <Chart key="hourly" {...sales.hourly} />,
    <Chart key="daily" {...sales.daily} />,
  ];

  return (
    <Card style={styles.card}>
      <View role="tablist" style={styles.tabs}>
        {pages.map((name, page) => (
          <Pressable
            key={name}
            role="tab"
            aria-selected={page === current}
            onPress={() => turnTo(page)}
            style={[styles.tab, page > 0 && styles.divided]}
          >
            <Text style={[styles.tabName, page === current && styles.currentName]} maxFontSizeMultiplier={1.4}>
              {name}
            </Text>
          </Pressable>
        ))}
      </View>
      <ScrollView
        ref={strip}
        horizontal
        scrollEnabled={false}
        showsHorizontalScrollIndicator={false}
        onLayout={({ nativeEvent }) => {
          setWidth(nativeEvent.layout.width);
          // When the width changes, the old offset would show parts of two pages. Going from 360
          // to 800 on page 1 moves the strip from 360 to 800 at once. The event's width is used
          // because the state still holds the old one during this call.
          strip.current?.scrollTo({ x: current * nativeEvent.layout.width, animated: false });
        }}
      >
        {contents.map((content, page) => (
          <View key={pages[page]} aria-hidden={page !== current} style={[styles.page, { width }]}>
            {/* A chart's page loads when it is first looked at. */}
            {seen.includes(page) && width > 0 ? content : null}
          </View>
        ))}
      </ScrollView>
    </Card>
  );
}

/**
 * What `useAnswer` returns, without `load`, so the pages can show an answer but not request one.
 */
type Loaded<Answer> = Omit<ReturnType<typeof useAnswer<never, Answer>>, 'load'>;

function ToDate({ answer, isLoading, period }: Loaded<SalesAnswer> & { period: string }) {
  const ownCurrency = useSession(({ UserData }) => UserData?.Currency ?? '');
  // Without an answer the figures are worked out from an empty one, so a failed load still draws
  // the gauge. The spinner shows only while a first answer is awaited; a reload keeps the old
  // figures in view.
  const { sales, target, percent, stores, currency, conversionRate } = salesFigures(answer ?? {}, ownCurrency);
  return (
    <>
      <Text role="heading" style={styles.heading}>
        SALES PERFORMANCE
      </Text>
      {!answer && isLoading ? (
        <Waiting />
      ) : (
        <>
          <ArcGauge value={sales} target={target} size={gaugeSize(sales)}>
            <Text style={styles.sales} adjustsFontSizeToFit numberOfLines={1} maxFontSizeMultiplier={1.2}>
              {amountText(sales, currency)}
            </Text>
            <Text style={styles.caption} maxFontSizeMultiplier={1.2}>{`${period} Sales`}</Text>
            <Text style={styles.target} adjustsFontSizeToFit numberOfLines={1} maxFontSizeMultiplier={1.2}>
              {amountText(target, currency)}
            </Text>
            <Text style={styles.caption} maxFontSizeMultiplier={1.2}>{`${period} Target`}</Text>
          </ArcGauge>
          <Text style={styles.achieved}>{`Target achieved ${percent}%`}</Text>
          <Text style={styles.conversion}>{`${conversionRate}% Conversion Rate across ${stores} stores`}</Text>
        </>
      )}
    </>
  );
}

function Chart({ answer, isLoading, message }: Loaded<ColumnChartPayload>) {
  // An answer that is already there stays while a new one loads. An empty message counts as none
  // and gives the default text.
  if (!answer) {
    return isLoading ? <Waiting /> : <Message icon="bar-chart-outline" text={message || 'No sales to show'} />;
  }
  return <ChartWebView {...columnChart(answer, look)} style={styles.chart} />;
}

const Waiting = () => <ActivityIndicator size="large" color={colors.brand} style={styles.waiting} />;

/** On a phone the legend has no room beside the columns. */
const look: ChartTree = {
  title: { style: { fontSize: '14px' } },
  subtitle: { style: { fontSize: '12px' } },
  legend: {
    layout: 'horizontal',
    align: 'center',
    verticalAlign: 'bottom',
    x: 0,
    y: 0,
    floating: false,
    borderWidth: 0,
    shadow: false,
  },
};

/**
 * The minimum height of `page` keeps the card from collapsing while a page is still empty or shows
 * only the spinner.
 */
const styles = StyleSheet.create({
  card: { gap: 0, paddingTop: space(1), paddingHorizontal: space(2) },
  tabs: { flexDirection: 'row', justifyContent: 'center' },
  tab: { minHeight: touch.min, justifyContent: 'center', paddingHorizontal: space(4) },
  divided: {},
  tabName: { color: colors.textSoft, fontSize: FontSize.m },
  currentName: { color: colors.brand, fontWeight: '600' },
  page: { minHeight: 300, alignItems: 'center' },
  heading: { marginBottom: space(3), color: colors.textSoft, fontSize: FontSize.s, letterSpacing: 0.5 },
  waiting: { flex: 1 },
  chart: { alignSelf: 'stretch', flex: 1 },
  sales: { color: colors.text, fontSize: 24, fontWeight: 'bold' },
  target: { marginTop: space(2), color: colors.text, fontSize: FontSize.m },
  caption: { color: colors.textSoft, fontSize: FontSize.xs },
  achieved: { color: colors.text, fontSize: FontSize.m, fontWeight: '600' },
  conversion: { marginTop: 2, color: colors.textSoft, fontSize: FontSize.s, textAlign: 'center' },
});
