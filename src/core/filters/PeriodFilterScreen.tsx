import { useState } from 'react';
import { familyOf, type Members } from '@/core/navigation/family';
import type { Choice, FilterRequest, PeriodFilterData } from '@/core/navigation/routeTypes';
import { FixedChoices, PeriodFields, SourceChoices } from './Choices';
import { stores } from './choiceSources';
import { FilterPanes } from './FilterPanes';
import {
  clearedPeriodFilter,
  filterPeriods,
  openPeriodFilter,
  periodIdOf,
  withPeriodDates,
  withPeriodId,
} from './periodFilter';

export type PeriodFilterSettings = {
  categories?: readonly Category[];
  /** Statuses of a store record unless given. */
  statuses?: readonly Choice[];
};

type Category = 'Period' | 'Facility' | 'Status';

type PeriodFilterProps = {
  route: { name: string; params: FilterRequest<PeriodFilterData> };
  navigation: { goBack(): void };
};

const recordStatuses = ['Open', 'Active', 'MoreInfo', 'Resolved', 'Closed'].map((name, place) => ({
  id: place + 1,
  name,
}));

/** The period filters of a module, as a table of their settings by screen name. */
export const periodFilters = (members: Members<PeriodFilterSettings>) => familyOf(PeriodFilterScreen, members);

function PeriodFilterScreen({
  settings: { categories = ['Period', 'Facility', 'Status'], statuses = recordStatuses },
  route: { params },
  navigation,
}: PeriodFilterProps & { settings: PeriodFilterSettings }) {
  const [filter, setFilter] = useState(() => openPeriodFilter(params.filterData));
  const [category, setCategory] = useState<Category>('Period');

  function rightPane() {
    switch (category) {
      case 'Facility':
        return (
          <SourceChoices
            single
            source={stores}
            chosen={[filter.FacilityId]}
            onChoose={({ id }) => setFilter({ ...filter, FacilityId: id })}
          />
        );
      case 'Status':
        return (
          <FixedChoices
            choices={statuses}
            chosen={[filter.StatusId ?? -1]}
            onChoose={({ id }) => setFilter({ ...filter, StatusId: id })}
          />
        );
      default:
        return (
          <FixedChoices
            choices={filterPeriods}
            chosen={[periodIdOf(filter)]}
            onChoose={({ id }) => setFilter(withPeriodId(filter, id))}
            header={
              <PeriodFields
                dates={{ fromDate: filter.StartDate, toDate: filter.EndDate }}
                onPick={(picked) => setFilter(withPeriodDates(filter, picked))}
              />
            }
          />
        );
    }
  }

  const isChosen = { Period: true, Facility: filter.FacilityId > 0, Status: Boolean(filter.StatusId) };

  return (
    <FilterPanes
      categories={categories}
      current={category}
      onOpen={setCategory}
      isChosen={(name) => isChosen[name]}
      onClear={() => setFilter(clearedPeriodFilter())}
      onApply={() => {
        params.filterCallBack(filter);
        navigation.goBack();
      }}
    >
      {rightPane()}
    </FilterPanes>
  );
}
