import { ScrollView, StyleSheet } from 'react-native';
import { Screen } from '@/core/frame/Screen';
import { MenuCard } from '@/core/homes/MenuCard';
import type { MenuRowProps } from '@/core/homes/MenuRow';
import { space } from '@/core/theme';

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

const styles = StyleSheet.create({ page: { padding: space(4) } });
