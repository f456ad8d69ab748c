import { createContext, use } from 'react';

export type Auth = {
  /** Opens the home of a session that was stored. */
  retrieve_token(entry: { appType: string }): void;
  /** Opens the home after a sign-in. */
  signIn(entry: { appType: string }): void;
  /** Asks first while work is pending. */
  signOut(): Promise<void>;
  /**
   * Signs out and forgets the tenant; the user ends on the configuration screen. Asks first while work is pending, and
   * resolves with false if the user stays.
   */
  clearConfig(): Promise<boolean>;
  /** Changes to another module: the stored session is restored for the app type just stored. */
  update(entry: { appType: string }): void;
  /** Launches again, for the app type that is stored. */
  networkConnection(): void;
  /** These two only log. */
  signUp(): void;
  toggleTheme(): void;
};

export const AuthContext = createContext<Auth | undefined>(undefined);

export function useAuth(): Auth {
  const auth = use(AuthContext);
  if (!auth) throw new Error('useAuth works below the authentication root');
  return auth;
}
