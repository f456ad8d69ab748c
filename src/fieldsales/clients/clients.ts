import { get, post } from '@/core/backend/requests';
import { asPage, listUnder, pageOf } from '@/core/backend/responses';
import { mapResult } from '@/core/backend/result';
import { matching } from '@/core/lists/matching';
import type { RecordLine } from '@/core/lists/RecordRow';
import { type PageRequest, pageKeys } from '@/core/lists/usePagedList';
import * as s from '@/core/values/shape';
import { withCode } from '@/core/values/withCode';

const company = { code: s.text, name: s.text, image_url: s.text };

const clientRow = s.record({ ...company, email: s.text, pin_code: s.text });

/** A distributor or dealer. */
export const partnerRow = s.record({
  ...company,
  id: s.number,
  row_id: s.number,
  guid_id: s.text,
  PhoneNumber: s.text,
  /** The e-mail address. */
  sku_name: s.text,
  /** The postal code. */
  tds_rate: s.text,
});

const cardOf = ({ name, code, image_url }: s.Of<typeof company>, lines: RecordLine[]) => ({
  title: withCode(name, code),
  picture: image_url,
  lines,
});

function clientCard(value: unknown) {
  const client = clientRow(value);
  return cardOf(client, [
    ['Email:', client.email],
    ['PinCode:', client.pin_code],
  ]);
}

function partnerCard(value: unknown) {
  const partner = partnerRow(value);
  return cardOf(partner, [
    ['Phone:', partner.PhoneNumber],
    ['Email:', partner.sku_name],
    ['PinCode:', partner.tds_rate],
  ]);
}

const loadAll = (request: PageRequest) =>
  post('load_partners_by_group', pageKeys('general', request), pageOf(clientCard));

/** Arrives whole, so it is searched here. */
const loadPartners =
  (operation: string) =>
  async ({ search }: PageRequest) => {
    const result = await get(operation, '', listUnder('Data', partnerCard));
    return asPage(mapResult(result, (cards) => matching(cards, search, ({ title }) => [title])));
  };

export const allClients = { id: 0, name: 'All', load: loadAll };

export const clientTabs = [
  allClients,
  { id: 1, name: 'Distributors', load: loadPartners('GetCustomerPrimaryPartners') },
  { id: 2, name: 'Dealers', load: loadPartners('GetCustomerSecondaryPartners') },
];
