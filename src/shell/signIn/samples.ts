import type { Samples } from '@/testing/samples';
import { type SignInScreens, signInScreens } from './screens';

export const samples: Samples<SignInScreens> = {
  table: signInScreens,
  app: 'bpm',
  user: 'nobody',
  screens: {
    Configuration: { main: true },
    SignIn: { main: true },
    SignUp: { blank: true },
  },
};
