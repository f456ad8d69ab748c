import { StyleSheet, View } from 'react-native';
import { colors, radius, shadow, space } from '@/core/theme';
import { Picture } from '@/core/widgets/Picture';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';
import type { WidgetColumn } from '../menu';
import { openProducts } from './openProducts';

export function TopCategories({ columns }: { columns: WidgetColumn[] }) {
  return (
    <View style={styles.section}>
      <Text role="heading" variant="heading" strong>
        Top Categories
      </Text>
      <View style={styles.grid}>
        {columns.map((column, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: columns have no id
          <View key={index} style={styles.cell}>
            <CategoryCard column={column} />
          </View>
        ))}
      </View>
    </View>
  );
}

function CategoryCard({ column }: { column: WidgetColumn }) {
  const { slider_widget_icon_web: picture, slider_widget_title: title, slider_widget_sub_title: subtitle } = column;
  return (
    <Touchable
      aria-label={[title, subtitle].filter(Boolean).join(', ') || 'Products'}
      onPress={() => openProducts(column, subtitle)}
      style={styles.card}
    >
      {picture ? <Picture uri={picture} fit="contain" style={styles.picture} /> : <View style={styles.picture} />}
      <View style={styles.texts}>
        {title ? (
          <Text variant="caption" tone="soft" numberOfLines={1}>
            {title}
          </Text>
        ) : null}
        {subtitle ? (
          <Text tone="good" strong numberOfLines={1}>
            {subtitle}
          </Text>
        ) : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  section: { gap: space(3), paddingHorizontal: space(4) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -space(1.5) },
  cell: { width: '50%', padding: space(1.5) },
  card: { flexGrow: 1, overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.card, ...shadow },
  picture: { width: '100%', aspectRatio: 1, borderRadius: 0, backgroundColor: colors.field },
  texts: { gap: 2, padding: space(3) },
});
