import { Screen } from '@/core/frame/Screen';
import { TileGroup } from '@/core/homes/TileGroup';
import { homeSections } from '../home/tiles';

const columnsByTitle = { Purchase: 4, Promotions: 4, Catalogue: 4, 'Support Desk': 5 };

const sections = Object.entries(columnsByTitle).flatMap(([title, columns]) =>
  homeSections.filter((section) => section.title === title).map((section) => ({ ...section, columns })),
);

/** The home's tiles as a plain page. */
export const B2BManageMenu = () => (
  <Screen title="Manage" scroll>
    {sections.map((section) => (
      <TileGroup key={section.title} {...section} />
    ))}
  </Screen>
);
