import { StyleSheet, View } from 'react-native';
import { go } from '@/core/navigation/navigation';
import { Button } from '@/core/widgets/Button';
import { Card } from '@/core/widgets/Card';
import { DetailCard } from '@/core/widgets/DetailRows';
import { Text } from '@/core/widgets/Text';
import type { SectionProps } from '../page';
import { type GstRule, wholesaleLine } from '../prices';
import type { ProductDetailsRecord } from '../product';

export function Margins({ page, currency, gstOf }: SectionProps & { currency: string; gstOf: GstRule }) {
  const { margins } = page.product.margin_info;
  if (margins.length === 0) return null;
  return (
    <Card title="Applicable Margins">
      {margins.map((margin) => (
        <View key={margin.margin_id} style={styles.margin}>
          <Text tone="soft">{margin.margin_name}</Text>
          <Text tone="brand" strong>
            {wholesaleLine(margin, currency, gstOf)}
          </Text>
        </View>
      ))}
    </Card>
  );
}

export function Attributes({ attributes }: Pick<ProductDetailsRecord, 'attributes'>) {
  return <DetailCard title="Product Details" rows={attributes.map(({ name, value }) => [name, value])} />;
}

export function Reviews({ page: { variant, pictures } }: SectionProps) {
  const SelectedItem = { task_row_id: variant?.productid, attachment_urls: pictures, form_type: 1 };
  return (
    <Card title="Customer Reviews">
      <Button
        kind="outline"
        icon="star-outline"
        title="Rate Product"
        onPress={() => go('FeedbackReview', { reference: { SelectedItem }, flag: 'OnImage' })}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  margin: { gap: 2 },
});
