import { Screen } from '@/core/frame/Screen';
import { MenuCard } from '@/core/homes/MenuCard';
import type { MenuRowProps } from '@/core/homes/MenuRow';

/** One level of a menu. */
export function MenuPage({ title, rows }: { title: string; rows: readonly MenuRowProps[] }) {
  return (
    <Screen title={title} scroll>
      <MenuCard rows={rows} />
    </Screen>
  );
}
