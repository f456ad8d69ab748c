// biome-ignore lint/style/noRestrictedImports: this is the wrapper that everything else uses
import { Text as NativeText, type TextProps as NativeTextProps, StyleSheet } from 'react-native';
import { colors, FontSize } from '@/core/theme';

export interface TextProps extends NativeTextProps {
  variant?: keyof typeof variants;
  tone?: keyof typeof tones;
  /** Heavier than the variant's own weight. */
  strong?: boolean;
  center?: boolean;
  /** Struck through, for a former price. */
  struck?: boolean;
}

/** All text of the app. A screen says what a text is; sizes and colours are chosen here. */
export function Text({ variant = 'body', tone = 'default', strong, center, struck, style, ...rest }: TextProps) {
  return (
    <NativeText
      {...rest}
      style={[
        variants[variant],
        tones[tone],
        strong && styles.strong,
        center && styles.center,
        struck && styles.struck,
        style,
      ]}
    />
  );
}

const variants = StyleSheet.create({
  /** The one large figure of a screen. */
  display: { fontSize: 28, fontWeight: '700' },
  /** A number shown above its label. */
  figure: { fontSize: FontSize.xxl, fontWeight: '700' },
  /** The title of a screen, sheet or dialog. */
  heading: { fontSize: FontSize.xl, fontWeight: '500' },
  /** The title of a card or row. */
  title: { fontSize: FontSize.l, fontWeight: '500' },
  /** Values in forms, and text that is read at length. */
  large: { fontSize: FontSize.l },
  body: { fontSize: FontSize.m },
  /** Labels and time stamps. Nothing is smaller. */
  caption: { fontSize: FontSize.s },
  /** For a span inside another `Text`: keeps that text's size and weight. */
  inherit: {},
});

const tones = StyleSheet.create({
  default: { color: colors.text },
  soft: { color: colors.textSoft },
  brand: { color: colors.brand },
  good: { color: colors.goodText },
  warning: { color: colors.warning },
  danger: { color: colors.danger },
  onBrand: { color: colors.onBrand },
  onBrandSoft: { color: colors.onBrandSoft },
});

const styles = StyleSheet.create({
  strong: { fontWeight: '600' },
  center: { textAlign: 'center' },
  struck: { textDecorationLine: 'line-through' },
});

/** For `TextInput`, which can't use the component. */
export const inputText = { ...variants.large, ...tones.default };
export const largeInputText = variants.display;
