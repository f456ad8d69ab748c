import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ScreenBody } from '@/core/frame/Screen';
import { useModal } from '@/core/modals/useModal';
import { Pager } from '@/core/pagers/Pager';
import { colors, divider, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Segments } from '@/core/widgets/Segments';
import { Text } from '@/core/widgets/Text';
import { CongratulationsModal, type Occasion } from './CongratulationsModal';
import { ExpressPay } from './ExpressPay';

const periods = [
  { id: 0, name: 'Today', incentives: '14.77', bills: '7', customers: '20' },
  { id: 1, name: 'This Week', incentives: '1400.77', bills: '70', customers: '200' },
];

const payouts: { amount: string; occasion: Occasion }[] = [
  { amount: '1400.77', occasion: 'Get Paid' },
  { amount: '140.94', occasion: 'Birthday' },
  { amount: '14.58', occasion: 'Congratulation' },
];

interface EarningsPageProps {
  /** Shown above the tabs. */
  bar?: ReactNode;
  /** The popups close only by their own button. */
  persistentPopups?: boolean;
  /** Part of another screen, which does the scrolling. */
  embedded?: boolean;
  /** Shown below the payouts. */
  children: ReactNode;
}

/** Sample incentives by period, and payouts that each open a popup. */
export function EarningsPage({ bar, persistentPopups = false, embedded = false, children }: EarningsPageProps) {
  const [period, setPeriod] = useState(0);
  const popup = useModal<Occasion>();

  const header = (
    <View style={styles.header}>
      {bar}
      <Segments options={periods} value={period} onChange={setPeriod} />
    </View>
  );
  const content = (
    <>
      <View style={styles.fullWidth}>
        <Pager current={period} pageStyle={styles.strip}>
          {periods.map((figures) => (
            <Incentives key={figures.id} {...figures} />
          ))}
        </Pager>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
          {payouts.map(({ amount, occasion }) => (
            <ExpressPay key={occasion} amount={amount} onPress={() => popup.open(occasion)} />
          ))}
        </ScrollView>
      </View>
      {children}
      {popup.subject ? (
        <CongratulationsModal occasion={popup.subject} persistent={persistentPopups} onClose={popup.close} />
      ) : null}
    </>
  );

  return embedded ? (
    <View>
      {header}
      <View style={styles.embedded}>{content}</View>
    </View>
  ) : (
    <ScreenBody header={header} scroll>
      {content}
    </ScreenBody>
  );
}

const Incentives = ({ incentives, bills, customers }: (typeof periods)[number]) => (
  <Card style={styles.incentives}>
    <View style={styles.figure}>
      <Text tone="soft">Sales Incentives</Text>
      <Text variant="display" tone="brand">{`$${incentives}`}</Text>
    </View>
    <View style={styles.counts}>
      <Count label="Bills" value={bills} />
      <Count label="Customers" value={customers} />
    </View>
  </Card>
);

const Count = ({ label, value }: { label: string; value: string }) => (
  <View style={[styles.figure, styles.half]}>
    <Text tone="soft">{label}</Text>
    <Text variant="figure">{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  header: {
    gap: space(3),
    paddingVertical: space(3),
    paddingHorizontal: space(4),
    backgroundColor: colors.card,
    ...divider.bottom,
  },
  embedded: { gap: space(3), padding: space(4), paddingBottom: 0 },
  // The strips reach over the page's padding, and have their own so that the cards' shadows aren't clipped.
  fullWidth: { marginHorizontal: -space(4), marginVertical: -space(1.5) },
  strip: { gap: space(2), paddingHorizontal: space(4), paddingVertical: space(1.5) },
  incentives: { gap: space(5), paddingTop: space(6) },
  figure: { alignItems: 'center', gap: space(1) },
  counts: {
    flexDirection: 'row',
    paddingTop: space(4),
    ...divider.top,
  },
  half: { flex: 1 },
});
