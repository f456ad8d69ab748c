import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ChartWebView } from '@/core/charts/ChartWebView';
import type { ChartTree } from '@/core/charts/chartTree';
import { radius } from '@/core/theme';

const shares: [name: string, share: number, parts: [string, number][]][] = [
  [
    'Shirts',
    41.5,
    [
      ['Casual', 22.5],
      ['Formal', 19],
    ],
  ],
  [
    'Trousers',
    28,
    [
      ['Chinos', 16.5],
      ['Jeans', 11.5],
    ],
  ],
  [
    'Jackets',
    18.5,
    [
      ['Blazers', 10],
      ['Outerwear', 8.5],
    ],
  ],
  [
    'Accessories',
    12,
    [
      ['Belts', 7],
      ['Ties', 5],
    ],
  ],
];

/** Questions of this kind bring no data of their own. */
const config: ChartTree = {
  chart: { type: 'pie' },
  title: { text: '' },
  credits: { enabled: false },
  exporting: { enabled: false },
  plotOptions: { series: { dataLabels: { enabled: true, format: '{point.name}: {point.y:.1f}%' } } },
  tooltip: { headerFormat: '', pointFormat: '{point.name}: <b>{point.y:.1f}%</b>' },
  series: [{ name: 'Sales', data: shares.map(([name, y]) => ({ name, y, drilldown: name })) }],
  drilldown: { series: shares.map(([id, , data]) => ({ id, name: id, data })) },
};

const options: ChartTree = { global: { useUTC: false }, lang: { decimalPoint: ',', thousandsSep: '.' } };

export function SampleChart() {
  const { height } = useWindowDimensions();
  return (
    <View style={[styles.box, { height: height / 3 }]}>
      <ChartWebView config={config} options={options} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { overflow: 'hidden', borderRadius: radius.control } });
