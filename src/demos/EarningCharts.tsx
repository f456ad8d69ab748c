import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EarningsPage } from '@/bpm/home/public';
import { FixedColumnChart, type FixedColumns } from '@/core/charts/FixedColumnChart';
import { FilterButton } from '@/core/filters/FilterButton';
import { last30Days } from '@/core/filters/listFilters';
import { SearchBox } from '@/core/lists/SearchBox';
import type { ScreenProps } from '@/core/navigation/navigation';
import { chartColors, space } from '@/core/theme';
import { DetailCard, type DetailRow } from '@/core/widgets/DetailRows';

const dailySales: FixedColumns = {
  title: 'Daily Sales Vs Target',
  categories: Array.from({ length: 30 }, (_, day) => `${String(day + 1).padStart(2, '0')}-Sep`),
  axisTitle: 'Sales',
  unit: 'mm',
  separators: { decimalPoint: ',', thousandsSep: '.' },
  series: [
    {
      name: 'Sales',
      color: chartColors.salesVsTarget[0],
      data: [48.9, 38.8, 39.3, 41.4, 47, 48.3, 59, 59.6, 52.4, 65.2, 59.3, 51.2],
    },
    {
      name: 'Target',
      color: chartColors.salesVsTarget[1],
      data: [42.4, 33.2, 34.5, 39.7, 52.6, 75.5, 57.4, 60.4, 47.6, 39.1, 46.8, 51.1],
    },
  ],
};

const salesDetails: DetailRow[] = [
  ['Total MTD Sales (in Lakhs)', '0.83'],
  ['Total MTD Targets (in Lakhs)', '1.00'],
  ['Achievements Towards MTD Target(%)', '83.00'],
  ['Avg. Sales Per Day (in Lakhs)', '0.08'],
  ['Current Month Target (in Lakhs)', '3.00'],
  ['Estimated Target Achievements For Current Month (%)', '83.00'],
];

/** The sample earnings with a chart and the month's sales figures. */
export function EarningCharts({ route }: ScreenProps<'EarningCharts'>) {
  return (
    <EarningsPage persistentPopups bar={<SearchBar statusId={route.params?.reference?.statusId} />}>
      <FixedColumnChart {...dailySales} />
      <DetailCard rows={salesDetails} longLabels />
    </EarningsPage>
  );
}

/** The figures are fixed: the filter is only remembered for its next opening, until a search resets it. */
function SearchBar({ statusId }: { statusId?: number }) {
  const [searchText, setSearchText] = useState('');
  const [filter, setFilter] = useState<object>(() => ({
    ...last30Days(),
    SecondaryPartnerId: 0,
    ToFacilityId: 0,
    StatusId: statusId ?? '',
  }));
  const search = () => setFilter({});
  return (
    <View style={styles.bar}>
      <SearchBox
        placeholder="Search..."
        value={searchText}
        onChange={setSearchText}
        onSubmit={search}
        onBlur={search}
      />
      <FilterButton screen="B2BVoucherListFilter" filter={filter} onApply={setFilter} />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: space(1) },
});
