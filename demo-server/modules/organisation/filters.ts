/*
 * Supplies the choices of the filters and derives the groupings that aren't stored: states from
 * the stores' cities, and user groups from designations. Their ids are positions in order of first
 * appearance, so Karnataka, the state of the first store, is 1. The insights' filters compute the
 * same lists again to match the ids they receive, so both sides must keep using these functions.
 */
import { searchedPage } from '../../server/lists';
import type { TenantScope } from '../../server/module';
import type { Operations } from '../../server/request';
import { cities } from './cities';
import { named, organisationOf, type Store } from './data';

/** The options of filters and pickers. */
export const filterOperations: Operations = {
  bring_facilities_by_hierarchy_search: (request) => searchedPage(request, organisationOf(request).stores),
  bring_hierarchy_facilities_by_search: (request) =>
    searchedPage(
      request,
      organisationOf(request).stores.map(({ row_id, name, code, image_url }) => ({
        row_id,
        name,
        code,
        email: `${code.toLowerCase()}@demo.test`,
        image_url,
      })),
    ),
  // The third argument names the texts to search, so a user is found by name, designation or code.
  // The user with id 1 has the code EMP1001.
  bring_users_by_hierarchy_search: (request) =>
    searchedPage(
      request,
      organisationOf(request).users.map(({ id, row_id, guid_id, name, designation, image }) => ({
        id,
        row_id,
        guid_id,
        name,
        sku_name: `${name} (${designation})`,
        code: `EMP${1000 + id}`,
        image_url: image,
      })),
      ({ sku_name, code }) => [sku_name, code],
    ),
  get_regions_dropdown_by_hierarchy: (request) => ({ data: organisationOf(request).regions }),
  get_department_dropdown_by_hierarchy: (request) => ({ data: organisationOf(request).departments }),
  get_states_dropdown_by_hierarchy: (request) => ({ data: statesOf(request) }),
  get_storegroups_dropdown_by_hierarchy: () => ({ data: named(storeGroups) }),
  get_usergroups_dropdown_by_hierarchy: (request) => ({ data: userGroupsOf(request) }),
};

/** A user group is the users of one designation. */
export const userGroupsOf = (scope: TenantScope) =>
  named([...new Set(organisationOf(scope).users.map(({ designation }) => designation))]);

/**
 * The first element of a city's entry is its state; the second is the pincode.
 */
export const stateOf = ({ city }: Store) => cities[city][0];

/** The states that have a store. */
export const statesOf = (scope: TenantScope) => named([...new Set(organisationOf(scope).stores.map(stateOf))]);

/**
 * Stores don't record their group. The insights' filter deals them out in turn by id, so store 6
 * is in group (6 - 1) % 4 + 1 = 2, and adding a group here moves stores to other groups.
 */
export const storeGroups = ['High street', 'Shopping centre', 'Flagship', 'Outlet'];
