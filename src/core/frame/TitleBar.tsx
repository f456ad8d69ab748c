import { StyleSheet } from 'react-native';
import { Text } from '@/core/widgets/Text';
import { TopBar } from './TopBar';

/** The top band with nothing but a centred title. */
export function TitleBar({ title }: { title: string }) {
  return (
    <TopBar>
      <Text
        role="heading"
        variant="heading"
        tone="onBrand"
        center
        style={styles.title}
        numberOfLines={1}
        maxFontSizeMultiplier={1.3}
      >
        {title}
      </Text>
    </TopBar>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1 },
});
