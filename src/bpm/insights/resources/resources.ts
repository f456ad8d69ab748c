import { post } from '@/core/backend/requests';
import { asPage, listUnder, type PageOf } from '@/core/backend/responses';
import { QOVStringConsts } from '@/core/constants/enums';
import { noDataMessage } from '@/core/lists/listState';
import * as s from '@/core/values/shape';

const { SectionDivisions, thefacility, User, Region } = QOVStringConsts;

/** `Description` holds what is pending. */
const insightResourceRow = s.record({ image_url: s.text, name: s.text, Description: s.text });
export type InsightResourceRow = s.Of<typeof insightResourceRow>;

const processes = (voucher_type: number) =>
  post('bring_mobile_processes', { voucher_type }, listUnder('data', insightResourceRow));

const firstTenMasters = (voucher_type: number) =>
  post(
    'voucher_list_data',
    { master_type: 2, page_number: 1, page_limit: 10, voucher_type },
    listUnder('Data', insightResourceRow),
  );

const sources: Record<number, typeof processes> = {
  [SectionDivisions]: processes,
  [thefacility]: firstTenMasters,
  [User]: firstTenMasters,
  [Region]: firstTenMasters,
};

/** The resources of a category. An empty list counts as a refusal, so that a reload keeps the rows on screen. */
export async function loadResources(type: number): Promise<PageOf<InsightResourceRow>> {
  const load = sources[type];
  const page = load ? asPage(await load(type)) : { rows: [] };
  return 'rows' in page && page.rows.length === 0 ? { failed: 'refused', reason: noDataMessage } : page;
}
