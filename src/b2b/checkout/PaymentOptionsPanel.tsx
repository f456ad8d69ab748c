import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CheckMark } from '@/core/forms/Option';
import { colors, radius, space, touch } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { useTint } from '@/core/widgets/tint';
import { NotSent } from './ChoiceRows';

const terms = [
  'Additional Cash Collection Charges of Rs.60 is applicable on this order.',
  '10% cash back will be credited to your wallet within 72 hours of delivery.',
];

const options = [
  { id: 0, label: 'Credit Ledger', icon: 'card-outline' },
  { id: 1, label: 'CASH ON DELIVERY', icon: 'card-outline' },
  { id: 2, label: 'CREDIT/DEBIT CARD', icon: 'card-outline' },
  { id: 3, label: 'PHONEPE/GOOGLE/BHIM UPI', icon: 'card-outline' },
  { id: 4, label: 'PAYTM', icon: 'wallet-outline' },
  { id: 5, label: 'NET BANKING', icon: 'business-outline' },
];

/** Fixed delivery and payment terms. */
export function PaymentOptionsPanel() {
  const [selected, setSelected] = useState(0);
  const { text } = useTint();
  return (
    <>
      <Card>
        <View style={styles.row}>
          <Icon name="truck-fast-outline" family="MaterialCommunityIcons" size={28} color={colors.brand} />
          <View style={styles.wide}>
            <Text role="heading" variant="title">
              Delivery Estimates
            </Text>
            <Text tone="soft">Estimated Delivery Date 30 jan 2021</Text>
          </View>
        </View>
        {terms.map((term) => (
          <View key={term} style={styles.term}>
            <Text tone="soft">•</Text>
            <Text style={styles.wide}>{term}</Text>
          </View>
        ))}
        <Text tone="good" strong center style={styles.offer}>
          Get 10% Extra Discount on online payment
        </Text>
      </Card>
      <Card title="PAYMENT OPTIONS">
        <View role="radiogroup" aria-label="Payment options">
          {options.map(({ id, label, icon }) => (
            <Touchable
              key={id}
              role="radio"
              aria-label={label}
              aria-checked={id === selected}
              onPress={() => setSelected(id)}
              style={styles.row}
            >
              <Icon name={icon} size={22} color={id === selected ? text : colors.textSoft} />
              <Text strong={id === selected} style={[styles.wide, id === selected && { color: text }]}>
                {label}
              </Text>
              <CheckMark checked={id === selected} />
            </Touchable>
          ))}
        </View>
        <NotSent />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: touch.min, flexDirection: 'row', alignItems: 'center', gap: space(3) },
  term: { flexDirection: 'row', gap: space(2) },
  wide: { flex: 1 },
  offer: {
    padding: space(3),
    borderWidth: 1,
    borderColor: colors.good,
    borderRadius: radius.control,
    backgroundColor: colors.goodSoft,
  },
});
