import { get } from '@/core/backend/requests';
import { envelope } from '@/core/backend/responses';
import { isSuccess } from '@/core/backend/result';
import { EnumTypes } from '@/core/constants/enums';
import { updateUser } from '@/core/session/persistence';
import { currentUser } from '@/core/session/session';
import { type Permission, permission } from '@/core/session/user';
import * as s from '@/core/values/shape';

/** An announcement, news item or message for the whole company. */
const brandMessage = s.record({
  row_id: s.number,
  /** 1 announcement, 2 news, 3 message */
  message_as: s.number,
  /** What `message` holds: 1 the URL of a PDF, 2 the URL of a page or picture, 3 HTML */
  message_type: s.number,
  message: s.text,
  /** The line that lists show. */
  notes: s.text,
});
export type BrandMessage = s.Of<typeof brandMessage>;

const brandDashboard = s.record({
  /** The user's permissions. */
  apps: s.list(permission),
  logo_url: s.text,
  messages: s.list(brandMessage),
  notifications_count: s.number,
  /** 1 a picture, 2 a web page */
  poster_type: s.number,
  poster_url: s.text,
});
export type BrandDashboardRecord = s.Of<typeof brandDashboard>;

const { MobileModuleType } = EnumTypes;
export type Feature = (typeof MobileModuleType)[keyof typeof MobileModuleType];

/** Whether a list of apps grants a feature. Of several entries for it the last one decides. */
export const isPermitted = (apps: readonly Permission[] | undefined, feature: Feature) =>
  Boolean(apps?.filter(({ app_type }) => app_type === feature).at(-1)?.app_name);

/** Also updates the permissions of the stored user. */
export async function loadBrandDashboard() {
  const result = await get('get_mobile_brand_dashboard', '', envelope(brandDashboard));
  if (isSuccess(result)) await savePermissions(result.Response.apps);
  return result;
}

async function savePermissions(Permissions: Permission[]) {
  if (JSON.stringify(currentUser().Permissions) !== JSON.stringify(Permissions)) await updateUser({ Permissions });
}
