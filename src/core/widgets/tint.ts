import { useSession } from '@/core/session/session';
import { colors } from '@/core/theme';

/** The colours of buttons and selection marks: the brand's until a theme is chosen. */
export function useTint() {
  const color = useSession((session) => session.AppTheme.color);
  return tintOf(color);
}

/** Takes "#rgb" or "#rrggbb". `ink` is for texts on the colour, `text` for those on white. */
export function tintOf(color: string) {
  const contrast = contrastWithWhite(color);
  return { color, ink: contrast < 3 ? colors.text : colors.onBrand, text: contrast < 4.5 ? colors.text : color };
}

function contrastWithWhite(color: string) {
  const hex = color.length === 4 ? color.replace(/\w/g, '$&$&') : color;
  const channel = (start: number) => (Number.parseInt(hex.slice(start, start + 2), 16) / 255) ** 2.2;
  const luminance = 0.2126 * channel(1) + 0.7152 * channel(3) + 0.0722 * channel(5);
  return 1.05 / (luminance + 0.05);
}
