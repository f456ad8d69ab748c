import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/core/theme';
import { Text } from '@/core/widgets/Text';

/** Continues a home's top bar with a large greeting and the name of the home. */
export function GreetingBand({ title, caption, children }: { title: string; caption?: string; children?: ReactNode }) {
  return (
    <View style={styles.band}>
      <Text variant="figure" tone="onBrand" numberOfLines={2} adjustsFontSizeToFit>
        {title}
      </Text>
      <Text tone="onBrandSoft">{caption}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { gap: space(1), paddingHorizontal: space(4), paddingBottom: space(3), backgroundColor: colors.brand },
});
