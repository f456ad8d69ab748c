import { useState } from 'react';
import { DataConstants } from '@/core/constants/lists';
import {
  chosenIn,
  completeFilter,
  openingFilter,
  upToDate,
  withChoice,
  withDateFormat,
  withDates,
  withPeriod,
} from '@/core/filters/filters';
import type { FilterScreen } from '@/core/filters/listFilters';
import { usePagedList } from '@/core/lists/usePagedList';
import { familyOf } from '@/core/navigation/family';
import type { FilterData, FilterRequest } from '@/core/navigation/routeTypes';
import type { Choice } from '@/core/values/choice';
import { FixedChoices, LoadedChoices, PeriodFields, SourceChoices } from './Choices';
import { type ChoiceRow, choiceSources, loadStatusChoices, type StatusSource } from './choiceSources';
import { FilterPanes } from './FilterPanes';

export type GeneralFilterSettings = {
  /** What can be filtered by, in reading order. */
  categories: readonly Choice[];
  /** The parts of a filter record that begins empty or was cleared; the categories unless given. */
  holds?: readonly string[];
  /** What is chosen where the caller gives no filter, beside the last 30 days. */
  opening?: Record<string, Choice[]>;
  statuses?: readonly Choice[];
  /** Loads the statuses from the backend instead, by the `ticketViewType` that the screen was opened with. */
  statusesFrom?: (view?: string) => StatusSource;
  /** The format of the dates that "APPLY" returns; "YYYY-MM-DD" unless given. */
  dateFormat?: 'YYYY/MM/DD';
};

type GeneralFilterProps = {
  route: { name: string; params: FilterRequest & { ticketViewType?: string } };
  navigation: { goBack(): void };
};

/** The date-range and status filters of a module, as a table of their settings by screen name. */
export const generalFilters = (members: { [Name in FilterScreen<FilterData>]?: GeneralFilterSettings }) =>
  familyOf<GeneralFilterSettings, GeneralFilterProps>(GeneralFilterScreen, members);

function GeneralFilterScreen({
  settings,
  route: { params },
  navigation,
}: GeneralFilterProps & { settings: GeneralFilterSettings }) {
  const categories = settings.categories.map(({ name }) => name);
  const cleared = () => openingFilter({ categories: settings.holds ?? categories });
  const [filter, setFilter] = useState(() => {
    const { allSelectedIdsArray, ...dates } = cleared();
    const opening = { allSelectedIdsArray: { ...allSelectedIdsArray, ...settings.opening }, ...dates };
    const given = upToDate(completeFilter(params.filterData, opening));
    // A list's opening chip may have another name for its status.
    const status = settings.statuses?.find(({ id }) => id === chosenIn(given, 'Status')[0]?.id);
    return status ? withChoice(given, 'Status', status) : given;
  });
  const [category, setCategory] = useState('Date Range');

  // Loads while the user still looks at the periods.
  const statusSource = settings.statusesFrom?.(params.ticketViewType);
  const loadedStatuses = usePagedList<ChoiceRow>(
    async () => (statusSource ? loadStatusChoices(statusSource) : { rows: [], total: 0 }),
    { lazy: !statusSource },
  );

  const choosing = {
    chosen: chosenIn(filter, category).map(({ id }) => id),
    onChoose: (choice: Choice) => setFilter(withChoice(filter, category, choice)),
  };

  function rightPane() {
    if (category === 'Date Range') {
      return (
        <FixedChoices
          choices={DataConstants.GeneralDateRangeData}
          chosen={choosing.chosen}
          onChoose={(period) => setFilter(withPeriod(filter, period))}
          header={<PeriodFields dates={filter} onPick={(picked) => setFilter(withDates(filter, picked))} />}
        />
      );
    }
    const source = choiceSources[category];
    if (source) {
      return <SourceChoices key={category} source={source} {...choosing} />;
    }
    return statusSource ? (
      <LoadedChoices single list={loadedStatuses} {...choosing} />
    ) : (
      <FixedChoices choices={settings.statuses ?? []} {...choosing} />
    );
  }

  return (
    <FilterPanes
      categories={categories}
      current={category}
      onOpen={setCategory}
      isChosen={(name) => chosenIn(filter, name).some((choice) => choice.name !== 'All')}
      onClear={() => setFilter(cleared())}
      onApply={() => {
        params.filterCallBack(withDateFormat(filter, settings.dateFormat));
        navigation.goBack();
      }}
    >
      {rightPane()}
    </FilterPanes>
  );
}
