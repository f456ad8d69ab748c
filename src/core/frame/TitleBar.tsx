import { StyleSheet, Text } from 'react-native';
import { colors, FontSize } from '@/core/theme';
import { TopBar } from './TopBar';

/** The top band with nothing but a centred title. */
export function TitleBar({ title }: { title: string }) {
  return (
    <TopBar>
      <Text role="heading" style={styles.title} numberOfLines={1} maxFontSizeMultiplier={1.3}>
        {title}
      </Text>
    </TopBar>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1, color: colors.onBrand, fontSize: FontSize.headerText, fontWeight: '500', textAlign: 'center' },
});
