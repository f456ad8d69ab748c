import { colors } from '@/core/theme';
import { inkOn } from './tint';

test.each([
  ['#1E9748', colors.onBrand],
  ['#000', colors.onBrand],
  ['#fff', colors.text],
  ['#E9C84A', colors.text],
  ['#32C3F2', colors.text],
])('text on %s is %s', (color, ink) => expect(inkOn(color)).toBe(ink));
