import { useSession } from '@/core/session/session';
import { colors } from '@/core/theme';

/** The colour of buttons and selection marks, and of what is written on them: the brand's until a theme is chosen. */
export function useTint() {
  const color = useSession((session) => session.AppTheme.color);
  return { color, ink: inkOn(color) };
}

/** White, unless its contrast on the colour ("#rgb" or "#rrggbb") is below 3. */
export function inkOn(color: string) {
  const hex = color.length === 4 ? color.replace(/\w/g, '$&$&') : color;
  const channel = (start: number) => (Number.parseInt(hex.slice(start, start + 2), 16) / 255) ** 2.2;
  const luminance = 0.2126 * channel(1) + 0.7152 * channel(3) + 0.0722 * channel(5);
  return 1.05 / (luminance + 0.05) < 3 ? colors.text : colors.onBrand;
}
