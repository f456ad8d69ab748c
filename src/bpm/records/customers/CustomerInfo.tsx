import { StyleSheet, View } from 'react-native';
import { ArcGauge } from '@/core/charts/ArcGauge';
import { ScreenBody } from '@/core/frame/Screen';
import { BackButton, TopBar } from '@/core/frame/TopBar';
import { go, type ScreenProps } from '@/core/navigation/navigation';
import { colors, radius, space } from '@/core/theme';
import { amountText } from '@/core/values/numbers';
import { Card } from '@/core/widgets/Card';
import { DetailCard } from '@/core/widgets/DetailRows';
import { Icon } from '@/core/widgets/Icon';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import { sampleCustomer } from './sampleCustomer';

const { gaugeChartData: worth, worthPercent, details } = sampleCustomer;

/** A mock-up of a customer's profile. */
export function CustomerInfo({ navigation }: ScreenProps<'BPMAdminCustomerInfo'>) {
  const header = (
    <TopBar>
      <BackButton navigation={navigation} />
      <View style={styles.search}>
        <Text variant="large" tone="onBrand" numberOfLines={1}>
          Search Customer
        </Text>
        <Icon name="search" size={20} color={colors.onBrand} />
      </View>
    </TopBar>
  );

  return (
    <ScreenBody header={header} scroll>
      <Card title=" CUSTOMER OF WORTH">
        <Touchable onPress={() => go('IAQuestionChart')} style={styles.gauge}>
          <ArcGauge value={worthPercent} target={100} size={180} color={colors.accent} label="Customer worth">
            <Text variant="display">{amountText(worth.measurement_value, '₹')}</Text>
            <Text variant="caption" tone="soft">
              {worth.Measurement_title}
            </Text>
            <Text variant="title">{amountText(worth.measurement_subvalue, '₹')}</Text>
            <Text variant="caption" tone="soft">
              {worth.measurement_subtitle}
            </Text>
          </ArcGauge>
        </Touchable>
      </Card>
      <DetailCard title="Customer Details" rows={details} />
    </ScreenBody>
  );
}

const styles = StyleSheet.create({
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginRight: space(4),
    paddingHorizontal: space(3),
    paddingVertical: space(2),
    borderRadius: radius.control,
    backgroundColor: colors.brandRaised,
  },
  gauge: { alignSelf: 'center' },
});
