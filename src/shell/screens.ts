import type { ScreenTable } from '@/core/navigation/navigation';

export type ShellScreens = {
  ProfileDashboard: undefined;
};

export const shellScreens: ScreenTable<ShellScreens> = {
  ProfileDashboard: () =>
    (require('./profile/ProfileDashboard') as typeof import('./profile/ProfileDashboard')).ProfileDashboard,
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ShellScreens {}
  }
}
