/*
 * Signs users in and lets them read and change their own profile. `UserdedicatedLogin` finds the
 * user by e-mail address and password, stores a new token in the tenant's sessions and returns the
 * record that the app starts with. The profile operations work on the request's user through
 * `ownProfile`, and they write to that object directly.
 */
import { randomUUID } from 'node:crypto';
import { EnumTypes } from '../../../src/core/constants/enums';
import type { BackendRequest, Operations } from '../../server/request';
import { refuse } from '../../server/responses';
import { companyCodeOf } from './company';
import { organisationOf, regionalEmail, storeOf, type User } from './data';
import { recordSignIn } from './signIns';

const { USER_TYPE, WISH_TYPES } = EnumTypes;

export const profileOperations: Operations = {
  get_user_wise_viewinfo: ({ user: { guid_id, name, image } }) => ({ guid_id, name, image }),
  get_user_image_by_guid: (request) => ({ image: ownProfile(request, request.parameter).image }),
  get_user_reset_password_by_guid(request) {
    const { guid_id, row_id } = ownProfile(request, request.parameter);
    return { guid_id, user_id: row_id, is_active: true };
  },
  user_reset_password_update(request) {
    const password = request.text('user_password');
    if (!password) refuse('The new password is empty');
    // The owner is checked before anything is assigned. The sign-in compares with this same field,
    // so the new password counts from the next login on.
    ownProfile(request, request.text('guid_id')).password = password;
    return {};
  },
  user_image_insert(request) {
    ownProfile(request, request.text('user_guid')).image = request.text('image_url');
    return {};
  },
  get_user_special_alerts: ({ user }) => ({ data: greetingsFor(user) }),
};

/**
 * Compares the guid that was sent with that of the request's user, and returns the live object,
 * not a copy, so that callers can assign to it.
 */
function ownProfile({ user }: BackendRequest, guid: string) {
  if (user.guid_id !== guid) refuse('This profile is not yours');
  return user;
}

export const signInOperations: Operations = {
  UserdedicatedLogin(request) {
    // Only the typed address is put in lower case, because the generated addresses already are.
    // The password must match exactly.
    const email = request.text('email').toLowerCase();
    const user = organisationOf(request).users.find(
      (one) => one.email === email && one.password === request.text('password'),
    );
    // One message covers both cases, so the answer doesn't tell whether the address exists.
    if (!user) refuse('The e-mail address or the password is wrong');
    const token = randomUUID();
    // Every sign-in adds a token of its own, so earlier sessions of the same user stay valid.
    request.tenant.sessions.set(token, user);
    recordSignIn(request, user);
    return { TokenUserKey: token, ...signInRecord(request, user) };
  },
};

function signInRecord(request: BackendRequest, user: User) {
  const store = storeOf(request, user);
  // Only the staff of a field-sales tenant are sales persons; its managers get the default type.
  const sellsOnTheRoad = request.tenant.appType === 'fieldsales' && !user.is_manager;
  return {
    row_id: user.row_id,
    Name: user.name,
    ImageURL: user.image,
    PhoneNumber: user.phone,
    Email: user.email,
    company_code: companyCodeOf(request),
    store_name: store.name,
    store_code: store.code,
    store_guid: store.guid_id,
    designation: user.designation,
    IsManager: user.is_manager,
    operating_currency: '₹',
    the_user_type: USER_TYPE[sellsOnTheRoad ? 'Sales Person' : 'Default'],
    user_messages: greetingsFor(user),
    user_default_module: modulesOf(user, request.tenant.appType).join(','),
  };
}

/** Managers are congratulated, everybody else has a birthday. */
function greetingsFor(user: User) {
  // The four values are destructured under the names of the response's fields, so their order in
  // both arrays matters.
  const [data_type, data_title, data_special_text, data_message] = user.is_manager
    ? [WISH_TYPES.Congratulation1, 'Congratulations!', 'Store of the month', 'The whole company says thank you.']
    : [WISH_TYPES.Birthday, 'Happy birthday!', 'Have a wonderful day', 'Your team has a cake for you at four.'];
  return [
    {
      data_type,
      data_title,
      data_special_text,
      data_message,
      data_user_name: user.name,
      image_url: '',
      isGreeted: false,
    },
  ];
}

/** The first module is the one that opens. The manager of the store-operations tenant can switch to all others. */
function modulesOf(user: User, appType: string) {
  // The regional user starts in a module other than the tenant's: "wms,bpm" for a bpm tenant, and
  // "bpm,wms" for a wms tenant, where "wms" would otherwise appear twice.
  if (user.email === regionalEmail) return [appType === 'wms' ? 'bpm' : 'wms', appType];
  const hasAllModules = appType === 'bpm' && user.is_manager;
  return hasAllModules ? ['bpm', 'b2b', 'fieldsales', 'wms', 'pos', 'production'] : [appType];
}
