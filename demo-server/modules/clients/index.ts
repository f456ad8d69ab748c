/*
 * Lists the partners of the catalogue as companies, adds new ones and sets their place in the
 * distribution chain. There is no separate store of companies: the operations read and change the
 * partner list that the facilities module holds for the tenant. A new company has no `kind` until
 * it is assigned.
 */
import { randomUUID } from 'node:crypto';
import { byGuid, byId, dropdownOf, searchedPage } from '../../server/lists';
import type { DemoModule } from '../../server/module';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { facilitiesOf, type Partner } from '../catalogue/facilities';
import { cities } from '../organisation/cities';

/**
 * The pincode is that of the first facility. An empty e-mail is sent as null.
 */
const companyRow = ({ id, row_id, guid_id, code, name, email, image_url, facilities }: Partner) => ({
  id,
  row_id,
  guid_id,
  code,
  name,
  email: email || null,
  pin_code: facilities[0]?.address.pincode,
  image_url,
});

const companyPage = (request: BackendRequest, partners: Partner[]) =>
  searchedPage(request, partners.map(companyRow), ({ code, name }) => [code, name]);

/** The request has no address, so the city follows from the pincode's sorting district. */
function addressOf(pincode: string) {
  // The first city whose known pincode shares the first three digits wins, so 560038 finds a city
  // listed with 560001. Without a match, city and state stay empty and the pincode is kept as
  // given.
  const [city = '', [state = ''] = []] =
    Object.entries(cities).find(([, [, known]]) => known.slice(0, 3) === pincode.slice(0, 3)) ?? [];
  return { street: '', city, state, pincode };
}

const operations: Operations = {
  load_partners_by_group: (request) => companyPage(request, facilitiesOf(request).partners),
  // Leaves out vendors only, so a new company without a `kind` is listed too.
  bring_user_companies_list: (request) =>
    companyPage(
      request,
      facilitiesOf(request).partners.filter(({ kind }) => kind !== 'vendor'),
    ),
  get_dropdown_company: (request) => dropdownOf(facilitiesOf(request).partners.map(companyRow)),

  company_insert(request) {
    const { partners } = facilitiesOf(request);
    const code = request.text('the_company_code') || refuse('The company code is required');
    if (partners.some((partner) => partner.code === code)) refuse(`The code ${code} is already in use`);
    const name = request.text('the_company_name');
    // One above the highest id in use. This needs at least one partner, as the maximum of an empty
    // list is -Infinity.
    const id = Math.max(...partners.map(({ row_id }) => row_id)) + 1;
    // Facilities are numbered separately, across all partners: if the highest company is 12 and
    // the highest facility 40, the new ones are 13 and 41.
    const siteId = Math.max(...partners.flatMap(({ facilities }) => facilities.map(({ row_id }) => row_id))) + 1;
    const guid_id = randomUUID();
    partners.push({
      id,
      row_id: id,
      guid_id,
      code,
      name,
      email: request.text('the_company_email'),
      phone: request.text('the_company_phone'),
      image_url: null,
      facilities: [
        {
          id: siteId,
          row_id: siteId,
          guid_id: randomUUID(),
          code: `${code}-1`,
          name,
          kind: 'partner',
          address: addressOf(request.text('postal_pin')),
        },
      ],
    });
    return { guid_id };
  },

  /** A company under a distributor is a dealer; one under nobody is a distributor itself. */
  insert_update_company_assigned(request) {
    const { partners } = facilitiesOf(request);
    const company = byGuid(partners, request.text('guid_id')) ?? refuse('There is no such company');
    const parentId = request.number('update_row_id');
    // A parent has to be a distributor already. An id of 0 means no parent and skips the check.
    if (parentId && byId(partners, parentId)?.kind !== 'distributor') refuse('There is no such distributor');
    company.kind = parentId ? 'customer' : 'distributor';
    return {};
  },
};

export const clients: DemoModule = { operations: [operations] };
