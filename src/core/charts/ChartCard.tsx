import { StyleSheet, useWindowDimensions } from 'react-native';
import type { RequestState } from '@/core/backend/useRequest';
import { noDataMessage } from '@/core/lists/listState';
import { space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { Message } from '@/core/widgets/Message';
import { RetryBanner } from '@/core/widgets/RetryBanner';
import { ChartWebView } from './ChartWebView';
import { hasPoints } from './charts';
import type { Chart } from './chartTree';

/** Room for a title, slanted axis labels and a legend around a readable plot. */
const minHeight = 360;

/** A requested chart, by default half a window high, with its own loading, failed and empty states. */
export function ChartCard({ height, ...request }: RequestState<Chart> & { height?: number }) {
  const window = useWindowDimensions();
  return (
    <Card style={[styles.card, { height: Math.max(height ?? window.height / 2, minHeight) }]}>
      <Content {...request} />
    </Card>
  );
}

function Content({ data, isLoading, message, reload }: RequestState<Chart>) {
  if (data && hasPoints(data)) {
    return (
      <>
        <RetryBanner message={message} onRetry={reload} />
        <ChartWebView {...data} style={styles.chart} />
      </>
    );
  }
  if (isLoading || message) return <LoadingOrError message={message} onRetry={reload} />;
  return <Message icon="bar-chart-outline" text={noDataMessage} />;
}

const styles = StyleSheet.create({
  card: { padding: space(1) },
  chart: { flex: 1 },
});
