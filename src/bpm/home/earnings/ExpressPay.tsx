import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { colors, radius, space } from '@/core/theme';
import { Card } from '@/core/widgets/Card';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

/** A payout's card, narrow enough for the next one to show. Only the area beside the amount calls `onPress`. */
export function ExpressPay({ amount, onPress }: { amount: string; onPress: () => void }) {
  const width = useWindowDimensions().width - space(14);
  return (
    <Touchable role="none" accessible={false} tabIndex={-1}>
      <Card style={{ width }}>
        <View style={styles.row}>
          <Icon name="flash" size={20} color={colors.star} />
          <Text variant="title" style={styles.title}>
            Express Pay
          </Text>
          <Icon name="information-circle-outline" size={20} color={colors.textSoft} />
        </View>
        <View style={styles.row}>
          <View style={styles.circle}>
            <Icon name="checkmark-circle" size={32} color={colors.brand} />
            <Text variant="figure" maxFontSizeMultiplier={1.2}>{`$${amount}`}</Text>
          </View>
          <Touchable aria-label={`Cash out $${amount}`} onPress={onPress} style={styles.target}>
            <View style={styles.arrow}>
              <Icon name="arrow-forward" color={colors.brand} />
            </View>
          </Touchable>
        </View>
        <Text tone="soft">Eligible amount to cash out</Text>
      </Card>
    </Touchable>
  );
}

const diameter = 128;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space(2) },
  title: { flex: 1 },
  circle: {
    width: diameter,
    height: diameter,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space(1),
    borderRadius: diameter / 2,
    borderWidth: 3,
    borderColor: colors.brand,
  },
  target: { flex: 1, alignSelf: 'stretch', alignItems: 'flex-end', justifyContent: 'center' },
  arrow: { padding: space(4), borderRadius: radius.card, backgroundColor: colors.brandSoft },
});
