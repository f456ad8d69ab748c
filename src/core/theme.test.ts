/*
 * Checks that the palette's foregrounds can be read on the backgrounds they are paired with. Each
 * row gives a foreground, the least ratio and its backgrounds; luminance turns both colours of a
 * pair into a number, and the ratio of the two numbers must reach the minimum.
 */
import { colors } from './theme';

/** WCAG relative luminance of "#rrggbb" or "rgba(r,g,b,a)". */
function luminance(color: string) {
  const isHex = color.startsWith('#');
  // The alpha is not used: rgba(51,56,147,255) gives 51, 56 and 147, and the fourth number is
  // dropped.
  const [r = 0, g = 0, b = 0] = (color.match(isHex ? /\w\w/g : /\d+/g) ?? [])
    .map((channel) => Number.parseInt(channel, isHex ? 16 : 10) / 255)
    .map((value) => (value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4));
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

type Name = keyof typeof colors;

test.each<[Name, number, Name[]]>([
  ['text', 4.5, ['card', 'page', 'field']],
  ['textSoft', 4.5, ['card', 'page', 'field', 'brandSoft']],
  ['brand', 4.5, ['card', 'page', 'brandSoft']],
  ['goodText', 4.5, ['card', 'page', 'goodSoft']],
  ['warning', 4.5, ['card', 'page', 'warningSoft']],
  ['danger', 4.5, ['card', 'page', 'dangerSoft']],
  ['onBrand', 4.5, ['brand', 'brandRaised', 'danger', 'dark']],
  ['onBrandSoft', 4.5, ['brand', 'brandRaised', 'dark']],
  ['border', 3, ['card', 'page']],
  ['star', 3, ['card']],
])('%s has a contrast of %d on %j', (foreground, minimum, backgrounds) => {
  for (const background of backgrounds) {
    // The larger goes over the smaller, so light on dark and dark on light measure alike: white
    // with black is 1.05 / 0.05, or 21.
    const pair = [foreground, background].map((name) => luminance(colors[name]) + 0.05);
    expect(Math.max(...pair) / Math.min(...pair)).toBeGreaterThanOrEqual(minimum);
  }
});
