import { Screen } from '@/core/frame/Screen';
import { TileGroup } from '@/core/homes/TileGroup';
import { useUser } from '@/core/session/session';
import { manageSections } from '../home/tiles';

/** The field user's documents, promotions, catalogue and support on one page. */
export function FieldSalesAdmin() {
  return (
    <Screen title="Manage" scroll>
      {manageSections(useUser().UserType).map((section) => (
        <TileGroup key={section.title} {...section} />
      ))}
    </Screen>
  );
}
