import { createAlerts } from './alerts';
import { createDice } from './dice';
import { createOrganisation } from './organisation';
import { createRecords } from './records';
import { createReviews } from './reviews';
import { createTasks } from './tasks';
import { createTickets } from './tickets';
import { createVisits } from './visits';

/** All that one tenant knows. */
export function createData(appType: string) {
  const dice = createDice(20);
  const organisation = createOrganisation(dice);
  return {
    appType,
    ...organisation,
    ...createRecords(dice, organisation),
    ...createTasks(dice, organisation),
    ...createReviews(),
    ...createTickets(dice, organisation),
    ...createAlerts(dice, organisation),
    ...createVisits(dice, organisation),
  };
}

export type Data = ReturnType<typeof createData>;
