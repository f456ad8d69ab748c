import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ScreenTable } from '@/core/navigation/navigation';
import { webScreens } from '@/web/screens';

/** The sign-in side's screens; none takes parameters. */
export type AuthScreens = {
  WebAuthLoading: undefined;
  Configuration: undefined;
  WebLogin: undefined;
  WebError: undefined;
  AuthLoading: undefined;
  SignIn: undefined;
  SignUp: undefined;
  OlvaneNumber: undefined;
  OlvaneOTP: undefined;
};

export type AuthScreenProps<Name extends keyof AuthScreens> = NativeStackScreenProps<AuthScreens, Name>;

export type SignInScreens = Omit<AuthScreens, 'WebAuthLoading'>;

export const signInScreens: ScreenTable<SignInScreens> = {
  Configuration: () => (require('./Configuration') as typeof import('./Configuration')).Configuration,
  WebLogin: () => (require('./WebLogin') as typeof import('./WebLogin')).WebLogin,
  WebError: webScreens.WebError,
  AuthLoading: () => (require('./StartScreens') as typeof import('./StartScreens')).AuthLoading,
  SignIn: () => (require('./SignIn') as typeof import('./SignIn')).SignIn,
  SignUp: () => (require('./StartScreens') as typeof import('./StartScreens')).SignUp,
  OlvaneNumber: () => (require('./OtpScreens') as typeof import('./OtpScreens')).OlvaneNumber,
  OlvaneOTP: () => (require('./OtpScreens') as typeof import('./OtpScreens')).OlvaneOTP,
};
