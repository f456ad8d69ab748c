import type { ScreenTable } from '@/core/navigation/navigation';
import type { AuthScreens } from '../auth';

export type SignInScreens = Omit<AuthScreens, 'WebAuthLoading'>;

export const signInScreens: ScreenTable<SignInScreens> = {
  Configuration: () => require('./Configuration').Configuration,
  WebLogin: () => require('./WebLogin').WebLogin,
  WebError: () => require('./WebError').WebError,
  AuthLoading: () => require('./StartScreens').AuthLoading,
  SignIn: () => require('./SignIn').SignIn,
  SignUp: () => require('./StartScreens').SignUp,
  OlvaneNumber: () => require('./OtpScreens').OlvaneNumber,
  OlvaneOTP: () => require('./OtpScreens').OlvaneOTP,
};
