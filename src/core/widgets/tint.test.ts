import { colors } from '@/core/theme';
import { tintOf } from './tint';

test.each([
  ['#9147A7', colors.onBrand, '#9147A7'],
  ['#000', colors.onBrand, '#000'],
  ['#1A95D4', colors.onBrand, colors.text],
  ['#fff', colors.text, colors.text],
  ['#E9C84A', colors.text, colors.text],
])('texts on %s are %s, and those beside it %s', (color, ink, text) =>
  expect(tintOf(color)).toEqual({ color, ink, text }),
);
