import { useRef, useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, Text, type TextStyle, View } from 'react-native';
import type { useRequest } from '@/core/backend/legacy/useRequest';
import { ArcGauge } from '@/core/charts/ArcGauge';
import { ChartWebView } from '@/core/charts/ChartWebView';
import { type ChartTree, type ColumnChartPayload, columnChart } from '@/core/charts/charts';
import { useSession } from '@/core/session/session';
import { colors, FontSize, space, touch } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Message } from '@/core/widgets/Message';
import type { HomePeriod } from '../periods';
import { amountText, gaugeSize, type Sales, type SalesAnswer, salesFigures } from './sales';

const pages = ['To date', 'Hourly', 'Daily'] as const;

/** Sales against target: a gauge for the period, today's hours and the period's days. `useSales` gives the figures. */
export function SalesPerformance({ sales, period }: { sales: Sales; period: HomePeriod }) {
  const [current, setCurrent] = useState(0);
  const [seen, setSeen] = useState<readonly number[]>([0]);
  const [width, setWidth] = useState(0);
  const strip = useRef<ScrollView>(null);

  const turnTo = (page: number) => {
    setCurrent(page);
    setSeen((before) => [...before, page]);
    strip.current?.scrollTo({ x: page * width, animated: true });
  };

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
            style={styles.tab}
          >
            {page > 0 ? <View style={styles.divider} /> : null}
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

type Loaded<Answer> = Pick<ReturnType<typeof useRequest<never, Answer>>, 'answer' | 'message'>;

function ToDate({ answer, message, period }: Loaded<SalesAnswer> & { period: string }) {
  return (
    <>
      <Text role="heading" style={styles.heading}>
        SALES PERFORMANCE
      </Text>
      {answer ? <Gauge answer={answer} period={period} /> : <Nothing message={message} />}
    </>
  );
}

function Gauge({ answer, period }: { answer: SalesAnswer; period: string }) {
  const ownCurrency = useSession(({ UserData }) => UserData?.Currency ?? '');
  const { sales, target, percent, stores, currency, conversionRate } = salesFigures(answer, ownCurrency);
  const size = gaugeSize(sales);
  return (
    <>
      <ArcGauge value={sales} target={target} size={size}>
        <Amount text={amountText(sales, currency)} size={24} room={size} style={styles.sales} />
        <Text style={styles.caption} maxFontSizeMultiplier={1.2}>{`${period} Sales`}</Text>
        <Amount text={amountText(target, currency)} size={FontSize.m} room={size} style={styles.target} />
        <Text style={styles.caption} maxFontSizeMultiplier={1.2}>{`${period} Target`}</Text>
      </ArcGauge>
      <Text style={styles.achieved}>{`Target achieved ${percent}%`}</Text>
      <Text style={styles.conversion}>{`${conversionRate}% Conversion Rate across ${stores} stores`}</Text>
    </>
  );
}

type AmountProps = { text: string; size: number; room: number; style: TextStyle };

/** Long amounts are written smaller, so that no digit is cut off. A digit is about half as wide as high. */
function Amount({ text, size, room, style }: AmountProps) {
  const fontSize = Math.min(size, (room - space(16)) / (text.length * 0.52));
  return (
    <Text style={[style, { fontSize }]} numberOfLines={1} allowFontScaling={false}>
      {text}
    </Text>
  );
}

function Chart({ answer, message }: Loaded<ColumnChartPayload>) {
  if (!answer) return <Nothing message={message} />;
  return <ChartWebView {...columnChart(answer, look)} style={styles.chart} />;
}

const Nothing = ({ message }: { message: string }) =>
  message ? (
    <Message icon="cloud-offline-outline" text="The sales can't be loaded right now." hint="Pull down to look again" />
  ) : (
    <ActivityIndicator size="large" color={colors.brand} style={styles.waiting} />
  );

/** On a phone the legend has no room beside the columns. */
const look: ChartTree = {
  title: { style: { fontSize: '14px' } },
  subtitle: { style: { fontSize: '12px' } },
  exporting: { enabled: false },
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

const styles = StyleSheet.create({
  card: { gap: 0, paddingVertical: space(1), paddingHorizontal: space(2) },
  tabs: { flexDirection: 'row', justifyContent: 'center' },
  tab: { minHeight: touch.min, justifyContent: 'center', paddingHorizontal: space(4) },
  divider: { position: 'absolute', left: 0, width: 1, height: 14, backgroundColor: colors.line },
  tabName: { color: colors.textSoft, fontSize: FontSize.m },
  currentName: { color: colors.brand, fontWeight: '600' },
  page: { minHeight: 248, alignItems: 'center' },
  heading: { marginBottom: space(3), color: colors.textSoft, fontSize: FontSize.s, letterSpacing: 0.5 },
  waiting: { flex: 1 },
  chart: { alignSelf: 'stretch', flex: 1 },
  sales: { color: colors.text, fontWeight: 'bold' },
  target: { marginTop: space(2), color: colors.text },
  caption: { color: colors.textSoft, fontSize: FontSize.xs },
  achieved: { color: colors.text, fontSize: FontSize.m, fontWeight: '600' },
  conversion: { marginTop: 2, color: colors.textSoft, fontSize: FontSize.s, textAlign: 'center' },
});
