import type { FilterData } from '@/core/navigation/routeTypes';
import { FilterChips } from './FilterChips';
import { chipsOf, type FilterChip, withoutChip } from './filters';

interface FilterDataChipsProps {
  filter: FilterData;
  /** The filter as the list opened; its period and status come back when their chips are closed. */
  opening: FilterData;
  onChange: (filter: FilterData, closed: FilterChip) => void;
}

/** The chips of a date-range and status filter, above what it filters. */
export function FilterDataChips({ filter, opening, onChange }: FilterDataChipsProps) {
  const chips = chipsOf(filter).map((chip) => ({
    id: `${chip.category} ${chip.id}`,
    label: chip.name,
    onRemove: () => onChange(withoutChip(filter, chip, opening), chip),
  }));
  return <FilterChips chips={chips} />;
}
