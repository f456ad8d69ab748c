import { colors } from '@/core/theme';
import { tintOf } from './tint';

test.each([
  ['#1E9748', 'rgb(25,124,59)', colors.onBrand, 'rgb(25,124,59)'],
  ['#9147A7', 'rgb(145,71,167)', colors.onBrand, 'rgb(145,71,167)'],
  ['#000', 'rgb(0,0,0)', colors.onBrand, 'rgb(0,0,0)'],
  ['#fff', '#fff', colors.text, colors.text],
  ['#E9C84A', '#E9C84A', colors.text, colors.text],
])('%s makes %s, with %s on it and %s beside it', (theme, color, ink, text) =>
  expect(tintOf(theme)).toMatchObject({ color, ink, text }),
);
