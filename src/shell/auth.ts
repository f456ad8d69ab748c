import { mayEndSession } from '@/core/backend/pending';
import { log } from '@/core/log';
import type { Auth } from '@/core/session/auth';
import { MultiResetAsyncField } from '@/core/session/stored';
import { homeRouteOf } from './homeRoutes';
import { endSession } from './signIn/endSession';
import type { SignInStart } from './signIn/launch';

/** What the user sees: the launch or the sign-in screens while `isLoading`, else the home of `appType`. */
export type AuthState = {
  isLoading: boolean;
  /** The sign-in screen that the launch has led to; undefined while it runs. */
  signInStart?: SignInStart;
  /** First screen of the home stack, '' when the app type has no home. */
  homeStackInitialRoute: string;
  appType: string;
};

export const initialAuthState: AuthState = {
  isLoading: true,
  homeStackInitialRoute: '',
  appType: '',
};

type AuthAction =
  | { type: 'RETRIEVE_TOKEN' | 'LOGIN'; appType: string }
  | { type: 'LOGOUT' }
  | { type: 'SIGN_IN_START'; screen: SignInStart }
  | { type: 'UPDATE'; appType: string };

export function authReducer(state: AuthState, action: AuthAction): AuthState {
  switch (action.type) {
    case 'RETRIEVE_TOKEN':
    case 'LOGIN':
      return { isLoading: false, homeStackInitialRoute: homeRouteOf(action.appType), appType: action.appType };
    case 'LOGOUT':
      return { ...state, isLoading: true };
    case 'SIGN_IN_START':
      return { ...state, isLoading: true, signInStart: action.screen };
    case 'UPDATE':
      return { ...state, isLoading: true, signInStart: undefined, appType: action.appType };
  }
}

export function createAuth(dispatch: (action: AuthAction) => void): Auth {
  return {
    retrieve_token({ appType }) {
      log('***AUTH:retrieve_token***');
      dispatch({ type: 'RETRIEVE_TOKEN', appType });
    },
    signIn({ appType }) {
      log('***AUTH:signIn***');
      dispatch({ type: 'LOGIN', appType });
    },
    async signOut() {
      if (!(await mayEndSession())) return;
      log('***AUTH:signOut***');
      await endSession();
      dispatch({ type: 'LOGOUT' });
    },
    async clearConfig() {
      if (!(await mayEndSession())) return false;
      log('***AUTH:clearConfig***');
      await endSession();
      await MultiResetAsyncField(['BrandUrlEncode', 'LogInUrlEncode', 'InterfaceType']);
      dispatch({ type: 'SIGN_IN_START', screen: 'Configuration' });
      return true;
    },
    update({ appType }) {
      log('***AUTH:update***');
      dispatch({ type: 'UPDATE', appType });
    },
    networkConnection: () => dispatch({ type: 'UPDATE', appType: '' }),
    signUp: () => log('***AUTH:signUp***'),
    toggleTheme: () => log('***AUTH:toggleTheme***'),
  };
}
