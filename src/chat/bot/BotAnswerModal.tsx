import { ScrollView, StyleSheet, View } from 'react-native';
import { LoadingOrError } from '@/core/backend/LoadingOrError';
import { useRequest } from '@/core/backend/useRequest';
import { ChartWebView } from '@/core/charts/ChartWebView';
import { ChartStructures } from '@/core/charts/charts';
import { ScreenHeader } from '@/core/frame/ScreenHeader';
import { Panel } from '@/core/modals/Panel';
import { colors, space } from '@/core/theme';
import { IconButton } from '@/core/widgets/IconButton';
import { PdfPages } from '@/platform/files/pdfPages';
import { heightToDp, widthToDp } from '../screenSize';
import type { BotContent } from './botMessages';
import { chartWidth, loadSalesVsTarget, noSales, salesChart } from './salesChart';

interface BotAnswerModalProps {
  /** The modal is open while there is one. */
  message?: BotContent;
  goBackHandlerBack: () => void;
}

/** The document or the chart behind one of the bot's cards. The chart loads once, on mount, so that it opens ready. */
export function BotAnswerModal({ message, goBackHandlerBack: close }: BotAnswerModalProps) {
  const { data: sales = noSales, isLoading, reload } = useRequest(loadSalesVsTarget);
  const title = message?.title ?? '';

  const chart = isLoading ? (
    <LoadingOrError message="" onRetry={reload} />
  ) : (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.page}>
      <View style={styles.panel}>
        <ChartWebView
          options={ChartStructures.options_bar_single}
          config={salesChart(sales)}
          style={{ flex: 1, width: widthToDp(chartWidth(sales)) }}
        />
      </View>
    </ScrollView>
  );

  return (
    <Panel
      visible={message !== undefined}
      title={title}
      onClose={close}
      header={
        <ScreenHeader
          title={title}
          left={<IconButton icon="close" label="Close" size={28} color={colors.onBrand} onPress={close} />}
        />
      }
    >
      {message?.messageType === 'pdf' ? <PdfPages uri={message.pdf} /> : message && chart}
    </Panel>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.card },
  panel: { height: heightToDp(100 / 1.2), marginTop: space(2) },
});
