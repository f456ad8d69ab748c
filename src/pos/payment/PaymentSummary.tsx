import { StyleSheet, View } from 'react-native';
import { HeaderBand } from '@/core/frame/HeaderBand';
import { useMoneyText } from '@/core/session/useMoneyText';
import { colors, radius, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { changeOf, paidOf, pendingOf, type Tenders } from './tenders';

/** Total less paid is pending; below it, the change to hand back. */
export function PaymentSummary({ total, tenders }: { total: number; tenders: Tenders }) {
  const change = changeOf(total, tenders);
  return (
    <>
      <HeaderBand>
        <View style={styles.equation}>
          <Term label="Total Amount" amount={total} />
          <Text variant="title" tone="onBrandSoft" aria-hidden>
            -
          </Text>
          <Term label="Paid Amount" amount={paidOf(tenders)} />
          <Text variant="title" tone="onBrandSoft" aria-hidden>
            =
          </Text>
          <Term label="Pending Payable" amount={pendingOf(total, tenders)} isResult />
        </View>
      </HeaderBand>
      {change > 0 ? <AmountBanner label="Refund Amount" amount={change} isChange /> : null}
    </>
  );
}

function Term({ label, amount, isResult }: { label: string; amount: number; isResult?: boolean }) {
  const money = useMoneyText();
  return (
    <View style={[styles.term, isResult && styles.result]}>
      <Text variant="caption" tone={isResult ? 'soft' : 'onBrandSoft'} center>
        {label}
      </Text>
      <Text variant={isResult ? 'figure' : 'title'} tone={isResult ? 'brand' : 'onBrand'} center>
        {money(amount)}
      </Text>
    </View>
  );
}

/** A figure that the cashier acts on. Change to hand back is green. */
export function AmountBanner({ label, amount, isChange }: { label: string; amount: number; isChange?: boolean }) {
  const money = useMoneyText();
  const tone = isChange ? 'good' : 'brand';
  return (
    <View accessible style={[styles.banner, isChange && styles.change]}>
      <Text variant="large" tone={tone}>
        {label}
      </Text>
      <Text variant={isChange ? 'display' : 'figure'} tone={tone}>
        {money(amount)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  equation: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space(1), rowGap: space(3) },
  term: { flexGrow: 1, gap: space(1) },
  result: { padding: space(2), borderRadius: radius.card, backgroundColor: colors.card },
  banner: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space(4),
    paddingVertical: space(3),
    borderRadius: radius.card,
    backgroundColor: colors.brandSoft,
  },
  change: { backgroundColor: colors.goodSoft },
});
