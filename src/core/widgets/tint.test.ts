import { colors } from '@/core/theme';
import { tintOf } from './tint';

test.each([
  ['#1E9748', colors.onBrand, '#1E9748'],
  ['#000', colors.onBrand, '#000'],
  ['#fff', colors.text, colors.text],
  ['#E9C84A', colors.text, colors.text],
  ['#32C3F2', colors.text, colors.text],
])('texts on %s are %s, and those beside it %s', (color, ink, text) =>
  expect(tintOf(color)).toEqual({ color, ink, text }),
);
