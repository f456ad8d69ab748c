import { createDice } from './dice';
import { createOrganisation } from './organisation';

/** All that one tenant knows. */
export function createData(appType: string) {
  const dice = createDice(20);
  return { appType, ...createOrganisation(dice) };
}

export type Data = ReturnType<typeof createData>;
