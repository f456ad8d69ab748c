import * as s from '@/core/values/shape';

/** A feature is permitted when its entry has a name. */
export const permission = s.record({ app_type: s.number, app_name: s.text });
export type Permission = s.Of<typeof permission>;

const userModule = s.record({ id: s.number, name: s.text });
export type UserModule = s.Of<typeof userModule>;

export const greetingItem = s.record({
  data_type: s.number,
  data_title: s.text,
  image_url: s.text,
  data_user_name: s.text,
  data_special_text: s.text,
  data_message: s.text,
  /** Only a greeting that says false is shown. */
  isGreeted: s.optional(s.boolean),
});
export type GreetingItem = s.Of<typeof greetingItem>;

/** '' until the first sign-in. */
const storeId: s.Shape<number | ''> = (value) => (s.text(value) === '' ? '' : s.number(value));

/** The signed-in user, as the session holds it and the local store keeps it. */
export const userData = s.record({
  UserName: s.text,
  UserPhoneNo: s.text,
  ProfilePicUrl: s.text,
  UserId: s.number,
  EmailId: s.text,
  CompanyCode: s.text,
  StoreName: s.text,
  Designation: s.text,
  IsManager: s.boolean,
  StoreCode: s.text,
  Currency: s.text,
  StoreGuid: s.text,
  StoreId: storeId,
  Modules: s.list(userModule),
  Permissions: s.list(permission),
  UserMessages: s.list(greetingItem),
  UserType: s.number,
});
export type UserData = s.Of<typeof userData>;

export const emptyUser = () => userData({});

/** "Cashier @ Main Street(S01)". Head-office users have no store. */
export const placeOf = ({ Designation, StoreName, StoreCode }: UserData) =>
  [Designation, StoreName && `${StoreName}(${StoreCode})`].filter(Boolean).join(' @ ');
