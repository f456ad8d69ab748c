import { go } from '@/core/navigation/navigation';
import type { VerticalMenuEntry, WidgetColumn } from '../menu';

export const openProducts = (dataRow: VerticalMenuEntry | WidgetColumn, title: string) =>
  go('ProductList', { reference: { dataRow }, title });
