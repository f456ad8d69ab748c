import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { WebPage } from '@/platform/webView/webPage';
import { settings } from '@/settings';
import { type ChartLibrary, chartPage } from './chartPage';
import type { ChartTree } from './chartTree';

interface ChartWebViewProps extends ChartLibrary {
  config: ChartTree;
  /** The library's own options. These and the library's modules are fixed at the first render. */
  options: ChartTree;
  style?: StyleProp<ViewStyle>;
}

/** Renders a chart that fills the view. */
export function ChartWebView({ config, options, stock, more, guage, style }: ChartWebViewProps) {
  const [first] = useState({ options, parts: { stock, more, guage } });
  return (
    <View style={style ?? StyleSheet.absoluteFill}>
      <WebPage html={chartPage(config, first.options, first.parts, settings)} style={styles.page} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'transparent' },
});
