import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors, radius, shadow, space } from '@/core/theme';
import { Screen } from '@/core/widgets/Screen';

/** A level of a menu: its `MenuRow`s on one card. */
export function MenuPage({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Screen title={title}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.card}>{children}</View>
      </ScrollView>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { padding: space(4) },
  card: { overflow: 'hidden', borderRadius: radius.card, backgroundColor: colors.card, ...shadow },
});
