import { StyleSheet, View } from 'react-native';
import { Text } from '@/core/widgets/Text';

export function Heading({ title, caption }: { title: string; caption: string }) {
  return (
    <View style={styles.heading}>
      <Text role="heading" variant="title">
        {title}
      </Text>
      <Text variant="caption" tone="soft">
        {caption}
      </Text>
    </View>
  );
}

/** Above the insight cards, in every module that shows them. */
export const InsightsHeading = () => <Heading title="Insights" caption="Business process management" />;

const styles = StyleSheet.create({ heading: { flexShrink: 1, gap: 2 } });
