import { createRandom } from '../server/random';
import { createAlerts } from './home/alertData';
import { createOrganisation } from './organisation/data';
import { createRecords } from './records/data';
import { createVisits } from './records/visitData';
import { createTasks } from './tasks/data';
import { createReviews } from './tasks/reviewData';
import { createTickets } from './tickets/data';

/** All that one tenant knows. */
export function createData(appType: string) {
  const random = createRandom(20);
  const organisation = createOrganisation(random);
  return {
    appType,
    ...organisation,
    ...createRecords(random, organisation),
    ...createTasks(random, organisation),
    ...createReviews(),
    ...createTickets(random, organisation),
    ...createAlerts(random, organisation),
    ...createVisits(random, organisation),
  };
}

export type Data = ReturnType<typeof createData>;
