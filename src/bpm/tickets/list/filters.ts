import { DataConstants } from '@/core/constants/lists';
import { generalFilters } from '@/core/filterScreens/GeneralFilterScreen';
import { viewSettings } from './views';

export const TicketFilter = generalFilters({
  BPMTicketListFilter: {
    categories: DataConstants.GeneralFilterLeftData,
    statusesFrom(view) {
      const { statusPath, allStatusId } = viewSettings(view);
      return { voucherType: statusPath, all: allStatusId };
    },
  },
});
