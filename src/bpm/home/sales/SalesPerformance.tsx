import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RequestState } from '@/core/backend/useRequest';
import { ArcGauge } from '@/core/charts/ArcGauge';
import { ChartWebView } from '@/core/charts/ChartWebView';
import { type ColumnChartPayload, columnChart, hasPoints } from '@/core/charts/charts';
import { ChartStructures } from '@/core/charts/chartTemplates';
import { phoneLook } from '@/core/charts/phoneLook';
import { noDataMessage } from '@/core/lists/listState';
import { Pager } from '@/core/pagers/Pager';
import { useUser } from '@/core/session/session';
import { colors, space, touch } from '@/core/theme';
import { amountText } from '@/core/values/numbers';
import { Card } from '@/core/widgets/Card';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { gaugeSize, type SalesOptions, type SalesSummary, salesFigures, useSales } from './sales';

const pages = ['To date', 'Hourly', 'Daily'] as const;
const failure = "The sales can't be loaded right now.";

interface SalesPerformanceProps extends SalesOptions {
  besideTabs?: ReactNode;
  /** The screen says itself that its figures are old. */
  hasBanner?: boolean;
}

/** Sales against target: a gauge for the period, today's hours and the period's days. */
export function SalesPerformance({ besideTabs, hasBanner, ...options }: SalesPerformanceProps) {
  const sales = useSales(options);
  const [current, setCurrent] = useState(0);
  const shown = [sales.summary, sales.hourly, sales.daily][current] ?? sales.summary;

  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <View role="tablist" style={styles.tabs}>
          {pages.map((name, page) => (
            <Touchable
              key={name}
              role="tab"
              aria-selected={page === current}
              onPress={() => setCurrent(page)}
              style={styles.tab}
            >
              {page > 0 ? <View style={styles.divider} /> : null}
              <Text tone={page === current ? 'brand' : 'soft'} strong={page === current} maxFontSizeMultiplier={1.4}>
                {name}
              </Text>
            </Touchable>
          ))}
        </View>
        {besideTabs}
      </View>
      {shown.data && !hasBanner ? <RetryBanner message={shown.message && failure} onRetry={shown.reload} /> : null}
      <Pager current={current} pageStyle={styles.page}>
        <ToDate {...sales.summary} period={options.period.name} />
        <Hourly {...sales.hourly} />
        <Chart {...sales.daily} />
      </Pager>
    </Card>
  );
}

const Heading = ({ text }: { text: string }) => (
  <Text role="heading" variant="caption" tone="soft" style={styles.heading}>
    {text}
  </Text>
);

function ToDate({ data, message, reload, period }: RequestState<SalesSummary> & { period: string }) {
  return (
    <>
      <Heading text="SALES PERFORMANCE" />
      {data ? <Gauge summary={data} period={period} /> : <Placeholder message={message} reload={reload} />}
    </>
  );
}

function Gauge({ summary, period }: { summary: SalesSummary; period: string }) {
  const ownCurrency = useUser().Currency;
  const { sales, target, percent, stores, currency, conversionRate } = salesFigures(summary, ownCurrency);
  const salesText = amountText(sales, currency);
  return (
    <>
      <ArcGauge value={sales} target={target} size={gaugeSize(sales)}>
        <Text variant={amountVariant(salesText)} strong {...fitsGauge}>
          {salesText}
        </Text>
        <Text variant="caption" tone="soft" {...fitsGauge}>{`${period} Sales`}</Text>
        <Text style={styles.target} {...fitsGauge}>
          {amountText(target, currency)}
        </Text>
        <Text variant="caption" tone="soft" {...fitsGauge}>{`${period} Target`}</Text>
      </ArcGauge>
      <Text strong>{`Target achieved ${percent}%`}</Text>
      <Text
        variant="caption"
        tone="soft"
        center
        style={styles.conversion}
      >{`${conversionRate}% Conversion Rate across ${stores} stores`}</Text>
    </>
  );
}

const fitsGauge = { numberOfLines: 1, adjustsFontSizeToFit: true, maxFontSizeMultiplier: 1.2 };

/** Long amounts are set smaller, so that no digit is cut off. */
function amountVariant({ length }: string) {
  if (length <= 9) return 'display';
  return length <= 13 ? 'figure' : 'title';
}

/** Of today, whatever the period. */
const Hourly = (chart: RequestState<ColumnChartPayload>) => (
  <>
    <Heading text="TODAY" />
    <Chart {...chart} />
  </>
);

function Chart({ data, message, reload }: RequestState<ColumnChartPayload>) {
  if (!data) return <Placeholder message={message} reload={reload} />;
  const chart = columnChart(data, look);
  if (!hasPoints(chart)) return <Message icon="bar-chart-outline" text={noDataMessage} />;
  return <ChartWebView {...chart} style={styles.chart} />;
}

const Placeholder = ({ message, reload }: Pick<RequestState<unknown>, 'message' | 'reload'>) => (
  <LoadingOrError message={message && failure} onRetry={reload} />
);

/** The dashboard keeps the template's own colours. */
const look = { ...phoneLook, colors: ChartStructures.conf_bar_single.colors };

const styles = StyleSheet.create({
  card: { gap: 0, paddingVertical: space(1), paddingHorizontal: space(2) },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  tabs: { flexDirection: 'row' },
  tab: { minHeight: touch.min, justifyContent: 'center', paddingHorizontal: space(4) },
  divider: { position: 'absolute', left: 0, width: 1, height: 14, backgroundColor: colors.line },
  page: { minHeight: 248, alignItems: 'center' },
  heading: { marginBottom: space(3), letterSpacing: 0.5 },
  chart: { alignSelf: 'stretch', flex: 1 },
  target: { marginTop: space(2) },
  conversion: { marginTop: 2, marginBottom: space(3) },
});
