import { createDice } from './dice';
import { createOrganisation } from './organisation';
import { createRecords } from './records';

/** All that one tenant knows. */
export function createData(appType: string) {
  const dice = createDice(20);
  const organisation = createOrganisation(dice);
  return { appType, ...organisation, ...createRecords(dice, organisation) };
}

export type Data = ReturnType<typeof createData>;
