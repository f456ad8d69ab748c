import type { Samples } from '@/testing/samples';
import { type ShellScreens, shellScreens } from './screens';

export const samples: Samples<ShellScreens> = {
  table: shellScreens,
  app: 'bpm',
  user: 'manager',
  screens: {
    ProfileDashboard: { main: true },
  },
};
