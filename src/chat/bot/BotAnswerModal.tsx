import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/backend/useRequest';
import { ChartWebView } from '@/core/charts/ChartWebView';
import { ChartStructures } from '@/core/charts/chartTemplates';
import { Panel } from '@/core/modals/Panel';
import { colors, space } from '@/core/theme';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { PdfPages } from '@/platform/files/pdfPages';
import { heightToDp, widthToDp } from '../screenSize';
import { type CardType, cardTitles } from './botMessages';
import { chartWidth, loadSalesVsTarget, noSales, salesChart } from './salesChart';

type AnswerRequest = { flag: CardType; pdfData: { url: string } };

export type BotAnswerModalHandle = { open(request: AnswerRequest): void; close(): void };

interface BotAnswerModalProps {
  onRef: Ref<BotAnswerModalHandle>;
  /** Shows the modal without an `open`. */
  modalVisible?: boolean;
  /** Called when the user has closed it. */
  goBackHandlerBack?: () => void;
}

/** The document or the chart behind one of the bot's cards. The chart loads once, on mount, so that it opens ready. */
export function BotAnswerModal({ onRef, modalVisible = false, goBackHandlerBack }: BotAnswerModalProps) {
  const { data: sales = noSales, isLoading, reload } = useRequest(loadSalesVsTarget);
  const [request, setRequest] = useState<AnswerRequest>();
  useImperativeHandle(onRef, () => ({ open: setRequest, close: () => setRequest(undefined) }), []);
  const title = request ? cardTitles[request.flag] : '';

  function close() {
    setRequest(undefined);
    goBackHandlerBack?.();
  }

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
    <Panel visible={modalVisible || request !== undefined} title={title} onClose={close} hasCloseButton>
      {request?.flag === 'pdf' ? <PdfPages uri={request.pdfData.url} /> : request && chart}
    </Panel>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.card },
  panel: { height: heightToDp(100 / 1.2), marginTop: space(2) },
});
