/*
 * Covers the steps before selling starts: choosing a store, choosing one of its terminals, reading
 * the store's settings and logging in. Terminals are derived from the stores, with ids that extend
 * the store's: store 3 has terminals 31 and 32. One store has its payment settings off, so that
 * case can be shown too.
 */
import { byGuid, byId, searched, searchedPage } from '../../server/lists';
import { moduleData, type TenantScope } from '../../server/module';
import type { Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { organisationOf, type Store, storeById } from '../organisation/data';

/** Two for each store. */
export const terminalsOf = moduleData(701, (random, scope) =>
  organisationOf(scope).stores.flatMap((store) =>
    ['Front desk', 'Trial room desk'].map((name, index) => ({
      row_id: store.row_id * 10 + index + 1,
      guid_id: random.guid(),
      code: `${store.code}-T${index + 1}`,
      name,
      facility_row_id: store.row_id,
    })),
  ),
);

/**
 * Takes the id as text or a number; anything that isn't numeric becomes NaN and is refused as
 * unknown.
 */
export const terminalById = (scope: TenantScope, id: unknown) =>
  byId(terminalsOf(scope), Number(id)) ?? refuse('There is no such terminal');

/** This store has no tender switched on. */
const storeWithoutTenders = 'DV102';

/**
 * A tender that is off is sent as null, not false. The customer group and the default loyalty
 * points are the same for all stores.
 */
export function settingsOf({ code }: Store) {
  const isOn = code === storeWithoutTenders ? null : true;
  return {
    is_cash_payment_required: isOn,
    is_card_payment_required: isOn,
    is_wallet_payment_required: isOn,
    customergroup_row_id: 1,
    default_loyalty_points: 50,
  };
}

/**
 * Stores whose row id is a multiple of 5 have no phone, so readers of the list must cope with
 * null.
 */
const storeRow = ({ row_id, guid_id, code, name }: Store) => ({
  row_id,
  guid_id,
  code,
  name,
  email: `${code.toLowerCase()}@dunvale.test`,
  phone: row_id % 5 === 0 ? null : `0804000${1000 + row_id}`,
});

const codeAndName = ({ code, name }: { code: string; name: string }) => [code, name];

export const storeOperations: Operations = {
  store_list_data: (request) => searchedPage(request, organisationOf(request).stores.map(storeRow), codeAndName),
  terminal_list_data(request) {
    // The store is named by guid here, whereas the settings request hands its parameter to
    // `storeById`.
    const store = byGuid(organisationOf(request).stores, request.text('guid')) ?? refuse('Select a store first');
    const own = terminalsOf(request).filter(({ facility_row_id }) => facility_row_id === store.row_id);
    const Data = searched(request, own, codeAndName);
    // The list isn't paged, so the total is simply the number of terminals left after the search.
    return { Data, total_count: Data.length };
  },
  get_pos_settings_for_facility: (request) => settingsOf(storeById(request, request.parameter)),
  pos_terminal_user_login(request) {
    // The terminal is checked before the user, so an unknown one is refused even with a correct
    // password.
    if (!byGuid(terminalsOf(request), request.text('terminal_guid'))) refuse('There is no such terminal');
    // One field takes either an email or a phone number. What was typed is lowercased but the
    // stored email isn't, so stored emails must be in lower case to match. The password is
    // compared exactly as typed.
    const user =
      organisationOf(request).users.find(
        ({ email, phone, password }) =>
          [email, phone].includes(request.text('email').toLowerCase()) && password === request.text('password'),
      ) ?? refuse('The user or the password is wrong');
    return { row_id: user.row_id, guid_id: user.guid_id, the_user_name: user.name };
  },
};
