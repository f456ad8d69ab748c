import { Screen } from '@/core/frame/Screen';
import { TillTiles } from './TillTiles';

/** A sketch of a register's keys. */
export function BoxUI() {
  return (
    <Screen title="" scroll>
      <TillTiles />
    </Screen>
  );
}
