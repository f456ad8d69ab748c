/*
 * Shows a title and one card of menu rows, in a scroll view so that a long menu stays reachable.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { space } from '@/core/theme';
import { MenuCard } from '@/core/widgets/MenuCard';
import type { MenuRowProps } from '@/core/widgets/MenuRow';
import { Screen } from '@/core/widgets/Screen';

/** One level of a menu. */
export function MenuPage({ title, rows }: { title: string; rows: readonly MenuRowProps[] }) {
  return (
    <Screen title={title}>
      <ScrollView contentContainerStyle={styles.page}>
        <MenuCard rows={rows} />
      </ScrollView>
    </Screen>
  );
}

/**
 * Applied to the content, so the padding scrolls with the rows.
 */
const styles = StyleSheet.create({ page: { padding: space(4) } });
