import { anyResponse, envelope } from '@/core/backend/responses';
import type { Create } from '@/core/backend/useCreation';
import { write } from '@/core/backend/write';
import type { StoredFile } from '@/core/files/attachments';
import type { Choice } from '@/core/values/choice';
import * as s from '@/core/values/shape';
import { confirm } from '@/platform/feedback';

const dealer = { id: 2, name: 'Dealer' };
export const clientTypes = [{ id: 1, name: 'Distributor' }, dealer];

export const emptyTexts = {
  brandName: '',
  name: '',
  code: '',
  phone: '',
  email: '',
  gstNumber: '',
  postalCode: '',
  address: '',
  description: '',
};

/** The distributor is kept when the type changes, but counts only for a dealer. */
export type NewClient = typeof emptyTexts & { typeId?: number; distributor?: Choice; photos: readonly StoredFile[] };

export const emptyClient: NewClient = { ...emptyTexts, photos: [] };

export const isDealer = ({ typeId }: NewClient) => typeId === dealer.id;

/** The form marks the type and the phone too, but a client is saved without them. */
export const missingFields = (client: NewClient) => ({
  distributor: isDealer(client) && !client.distributor,
  code: client.code.trim() === '',
  postalCode: client.postalCode.trim() === '',
});

/** The operation has no fields for the address or the pictures, and takes type 1 for dealers too. */
const companyBody = (client: NewClient) => ({
  the_company_code: client.code,
  the_company_name: client.name,
  the_company_type: 1,
  the_company_email: client.email,
  the_company_phone: client.phone,
  the_company_gst: client.gstNumber,
  postal_pin: client.postalCode,
  notes: client.description,
  brand_name: client.brandName,
});

export const assignmentBody = (client: NewClient, companyGuid: string) => ({
  list_type: 'Partners',
  select: true,
  guid_id: companyGuid,
  update_row_id: isDealer(client) ? (client.distributor?.id ?? 0) : 0,
  master_type: 1,
});

/** Creates the company and assigns it. */
export async function saveClient(client: NewClient, create: Create) {
  const company = await create('company_insert', companyBody(client), {
    read: envelope({ guid_id: s.text }),
    done: 'Client added successfully!!',
    failed: 'Failed to add client!',
  });
  if (company.outcome === 'done') await assign(client, company.data.guid_id);
  return company;
}

/** No other screen can make up for a missing assignment, so it offers a retry. Assigning twice does no harm. */
async function assign(client: NewClient, companyGuid: string) {
  const result = await write('insert_update_company_assigned', assignmentBody(client, companyGuid), {
    read: anyResponse,
    repeatable: true,
  });
  if (result.outcome === 'done') return;
  const target = isDealer(client) && client.distributor?.name ? ` to ${client.distributor.name}` : '';
  const [title, problem] =
    result.outcome === 'refused'
      ? ['Client not assigned', `could not be assigned${target}.\n${result.message}`]
      : ['Assignment not confirmed', `may not have been assigned${target}.`];
  const retries = await confirm(title, {
    message: `The client was added, but ${problem}`,
    yes: 'Try again',
    no: 'Close',
    dismissable: false,
  });
  if (retries) await assign(client, companyGuid);
}
