import { StyleSheet } from 'react-native';
import { touch } from '@/core/theme';
import { Text } from '@/core/widgets/Text';
import { Touchable } from '@/core/widgets/Touchable';

/** A text button for the right end of a header. */
export function HeaderButton({ title, onPress }: { title: string; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={styles.button}>
      <Text variant="heading" tone="onBrand" numberOfLines={1} maxFontSizeMultiplier={1.3}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: touch.min, minHeight: touch.min, alignItems: 'flex-end', justifyContent: 'center' },
});
