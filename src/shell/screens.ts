import type { ScreenTable } from '@/core/navigation/navigation';

export type ShellScreens = {
  /** Shown instead of a web page that failed to load. */
  WebError: { fromAuth?: boolean } | undefined;
  ProfileDashboard: undefined;
};

export const shellScreens: ScreenTable<ShellScreens> = {
  WebError: () => (require('@/web/public') as typeof import('@/web/public')).WebError,
  ProfileDashboard: () =>
    (require('./profile/ProfileDashboard') as typeof import('./profile/ProfileDashboard')).ProfileDashboard,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ShellScreens {}
  }
}
