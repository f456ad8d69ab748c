import { useState } from 'react';
import { useRequest } from '@/core/backend/useRequest';
import { FixedChoices, PeriodFields } from '@/core/filterScreens/Choices';
import { FilterPanes } from '@/core/filterScreens/FilterPanes';
import type { ScreenProps } from '@/core/navigation/navigation';
import { useToday } from '@/core/values/useToday';
import { LoadingOrError } from '@/core/widgets/LoadingOrError';
import { loadCategories } from './chartsService';
import {
  emptySelection,
  filterOf,
  isSingleChoice,
  openingSelection,
  periodCategory,
  type Selection,
  withChoice,
} from './serviceFilter';

/** The filter of the charts service. It always opens without choices, whatever the caller's filter holds. */
export function ServiceFilterScreen({ route: { params }, navigation }: ScreenProps<'BPMInsightsFilter'>) {
  const { data: categories, message, reload } = useRequest(loadCategories, params.lombaToken);
  const [edited, setSelection] = useState<Selection>();
  const [opened, setOpened] = useState<string>();
  const today = useToday();
  const names = [...(categories?.keys() ?? [])];
  const selection = edited ?? openingSelection(names, today);
  const current = opened ?? names[0] ?? '';
  const { ids, dates } = selection;

  return (
    <FilterPanes
      capitals
      categories={names}
      current={current}
      onOpen={setOpened}
      isChosen={(name) => ids.has(name)}
      onClear={() => {
        setSelection(emptySelection());
        setOpened(undefined);
      }}
      onApply={() => {
        params.filterCallBack(filterOf(names, selection));
        navigation.goBack();
      }}
    >
      {categories ? (
        <FixedChoices
          key={current}
          multiple={!isSingleChoice(current)}
          choices={categories.get(current) ?? []}
          chosen={ids.get(current) ?? []}
          onChoose={({ id }) => setSelection(withChoice(selection, current, id))}
          header={
            current === periodCategory && (
              <PeriodFields dates={dates} onPick={(picked) => setSelection({ ids, dates: { ...dates, ...picked } })} />
            )
          }
        />
      ) : (
        <LoadingOrError message={message} onRetry={reload} />
      )}
    </FilterPanes>
  );
}
