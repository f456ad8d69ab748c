import { Screen } from '@/core/frame/Screen';
import { TileGroup } from '@/core/homes/TileGroup';
import { distributorSections } from '../home/tiles';

const { purchase, promotions, catalogue, support } = distributorSections;
const sections = [purchase, promotions, catalogue, { ...support, columns: 5 }];

/** The home's tiles as a plain page. */
export const B2BManageMenu = () => (
  <Screen title="Manage" scroll>
    {sections.map((section) => (
      <TileGroup key={section.title} {...section} />
    ))}
  </Screen>
);
