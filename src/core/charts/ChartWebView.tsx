import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '@/core/theme';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { WebPage } from '@/platform/webView/webPage';
import { settings } from '@/settings';
import { type ChartLibrary, chartPage, hasDrawn } from './chartPage';
import type { ChartTree } from './chartTree';

interface ChartWebViewProps extends ChartLibrary {
  config: ChartTree;
  /** The library's own options. These and the library's modules are fixed at the first render. */
  options: ChartTree;
  style?: StyleProp<ViewStyle>;
}

/** How long the chart library may take to load. */
const patience = 30_000;

/** Renders a chart that fills the view, or the error with a retry button. */
export function ChartWebView({ config, options, stock, more, guage, style }: ChartWebViewProps) {
  const [first] = useState({ options, parts: { stock, more, guage } });
  const html = chartPage(config, first.options, first.parts, settings);

  // Each page reports once. A network that reaches the backend but not the library's server can leave it silent.
  const [report, setReport] = useState<{ html: string; isDrawn: boolean }>();
  const isDrawn = report?.html === html ? report.isDrawn : undefined;
  const isWaiting = isDrawn === undefined;
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setReport({ html, isDrawn: false }), patience);
    return () => clearTimeout(timer);
  }, [html, isWaiting]);

  const [attempt, setAttempt] = useState(0);
  const retry = () => {
    setReport(undefined);
    setAttempt(attempt + 1);
  };

  return (
    <View style={style ?? StyleSheet.absoluteFill}>
      <WebPage
        key={attempt}
        html={html}
        style={styles.page}
        onMessage={(text) => setReport({ html, isDrawn: text === hasDrawn })}
        onError={() => setReport({ html, isDrawn: false })}
      />
      {isDrawn === false && (
        // Over the page, which may still be drawn: Android can have held it back behind another app.
        <View style={[StyleSheet.absoluteFill, styles.failure]}>
          <LoadingOrError message="The chart could not be drawn" onRetry={retry} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'transparent' },
  failure: { backgroundColor: colors.card },
});
