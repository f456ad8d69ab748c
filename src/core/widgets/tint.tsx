import { createContext, type ReactNode, use } from 'react';
import { useSession } from '@/core/session/session';
import { colors } from '@/core/theme';

const TintContext = createContext<string>(colors.brand);

/** The colour of buttons and selection marks. */
export const useTint = () => use(TintContext);

/** Gives the buttons and selection marks inside it the theme colour chosen in the settings. */
export function ThemeTint({ children }: { children: ReactNode }) {
  const color = useSession((session) => session.AppTheme.color);
  return <TintContext value={color}>{children}</TintContext>;
}
