import { mayEndSession } from '@/core/backend/pending';
import { log } from '@/core/log';
import type { Auth } from '@/core/session/auth';
import { MultiResetAsyncField } from '@/core/session/stored';
import { homeRouteOf } from './homeRoutes';
import { endSession } from './signIn/endSession';

/** What the user sees: the sign-in screens while `isLoading`, else the home of `appType`. */
export type AuthState = {
  isLoading: boolean;
  /** First screen of the home stack, '' when the app type has no home. */
  homeStackInitialRoute: string;
  appType: string;
  /** The device was unbound: the sign-in screens open at the configuration. */
  isUnbound: boolean;
};

export const initialAuthState: AuthState = {
  isLoading: true,
  homeStackInitialRoute: '',
  appType: '',
  isUnbound: false,
};

type AuthAction =
  | { type: 'RETRIEVE_TOKEN' | 'LOGIN'; appType: string }
  | { type: 'LOGOUT'; isUnbound: boolean }
  | { type: 'UPDATE'; appType: string };

export function authReducer(state: AuthState, action: AuthAction): AuthState {
  switch (action.type) {
    case 'RETRIEVE_TOKEN':
    case 'LOGIN':
      return {
        isLoading: false,
        homeStackInitialRoute: homeRouteOf(action.appType),
        appType: action.appType,
        isUnbound: false,
      };
    case 'LOGOUT':
      return { ...state, isLoading: true, isUnbound: action.isUnbound };
    case 'UPDATE':
      return { ...state, isLoading: true, appType: action.appType };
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
      dispatch({ type: 'LOGOUT', isUnbound: false });
    },
    async clearConfig() {
      if (!(await mayEndSession())) return false;
      log('***AUTH:clearConfig***');
      await endSession();
      await MultiResetAsyncField(['BrandUrlEncode', 'LogInUrlEncode', 'InterfaceType']);
      dispatch({ type: 'LOGOUT', isUnbound: true });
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
