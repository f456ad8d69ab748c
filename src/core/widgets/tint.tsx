import { createContext, type ReactNode, use } from 'react';
import { useSession } from '@/core/session/session';
import { colors } from '@/core/theme';

type Tint = { color: string; ink: string };

const TintContext = createContext<Tint>({ color: colors.brand, ink: colors.onBrand });

/** The colour of buttons and selection marks, and of what is written on them. */
export const useTint = () => use(TintContext);

/** Gives the buttons and selection marks inside it the theme colour chosen in the settings. */
export function ThemeTint({ children }: { children: ReactNode }) {
  const color = useSession((session) => session.AppTheme.color);
  return <TintContext value={{ color, ink: inkOn(color) }}>{children}</TintContext>;
}

/** White, unless its contrast on the colour ("#rgb" or "#rrggbb") is below 3. */
export function inkOn(color: string) {
  const hex = color.length === 4 ? color.replace(/\w/g, '$&$&') : color;
  const channel = (start: number) => (Number.parseInt(hex.slice(start, start + 2), 16) / 255) ** 2.2;
  const luminance = 0.2126 * channel(1) + 0.7152 * channel(3) + 0.0722 * channel(5);
  return 1.05 / (luminance + 0.05) < 3 ? colors.text : colors.onBrand;
}
