import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import type { ScreenTable } from '@/core/navigation/navigation';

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
  Configuration: () => require('./Configuration').Configuration,
  WebLogin: () => require('./WebLogin').WebLogin,
  WebError: () => require('./WebError').WebError,
  AuthLoading: () => require('./StartScreens').AuthLoading,
  SignIn: () => require('./SignIn').SignIn,
  SignUp: () => require('./StartScreens').SignUp,
  OlvaneNumber: () => require('./OtpScreens').OlvaneNumber,
  OlvaneOTP: () => require('./OtpScreens').OlvaneOTP,
};
