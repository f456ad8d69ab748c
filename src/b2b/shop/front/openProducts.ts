import { go } from '@/core/navigation/navigation';
import type { VerticalMenuEntry, WidgetColumn } from '../menu';

/** Without a title the list takes its default one. */
export const openProducts = (dataRow: VerticalMenuEntry | WidgetColumn, title: string) =>
  go('ProductList', { reference: { dataRow }, title: title || undefined });
