import { StyleSheet } from 'react-native';

/** The named colours of the product. Screens say what a thing means; widgets choose from here. */
export const PredefinedColors = {
  brandPrimary: 'rgba(51,56,147,255)',
  brandSecondary: '#60ADD3',
  box2BrandPrimary: '#9E9E9E',
  headerClr: '#000',
  buttonClr: '#000',
  btnDisabledBgClr: '#b5b5b5',
  btnDisabledClr: '#f1f1f1',
  offerGreenClr: '#1E9748',
  greenHeaderClr: '#1E9748',
  txtMainBlack: 'rgba(0,0,0,0.8)',
  txtMainWhite: 'rgba(255, 255, 255,1)',
  txtBlackLight: 'rgba(0,0,0,0.5)',
  txtWhiteLight: 'rgba(255, 255, 255,0.5)',
  orangeClr: '#ff7a05',
  txtOrange: '#ff7a05',
  txtMainRed: '#ff6061',
  txtDescription: '#757575',
  txtDark: '#484848',
  txtWhite: '#ffffff',
  txtError: '#fb642d',
  txtSuccess: '#25ce66',
  bgMainWhite: 'rgba(255, 255, 255,1)',
  bgMain: '#00a699',
  bgMainDark: '#007e8c',
  bgMainRed: '#FF5A5F',
  bgError: '#fb642d',
  bgChat: '#f1f1f1',
  bgGreen: '#1E9748',
  bdBlackLight: 'rgba(0,0,0,0.1)',
  bdMainRed: '#ff6061',
  bdWhite: '#ffffff',
  bdLine: '#dddddd',
  bdInput: '#cbcbcb',
  activeButton: '#25ce66',
  inactiveButton: '#757575',
} as const;

/** Type sizes in points. */
export const FontSize = {
  xxl: 20,
  xl: 18,
  l: 16,
  m: 14,
  s: 12,
  xs: 10,
  xxs: 8,
  headerText: 18,
  headerIcon: 28,
} as const;

/** The semantic palette. Text pairs keep a contrast of 4.5, outlines of 3. */
export const colors = {
  brand: PredefinedColors.brandPrimary,
  brandSoft: '#ecedf8',
  accent: PredefinedColors.brandSecondary,
  good: '#02b8ab',
  warning: '#a35200',
  warningSoft: '#fdf0e1',
  danger: '#c0281f',
  dangerSoft: '#fdecea',
  goodSoft: '#e0f6f4',
  goodText: '#06786f',
  page: '#f4f5fa',
  card: '#ffffff',
  text: '#26283a',
  textSoft: '#5f6379',
  /** Dividers. The outline of a control is `border`, which has the contrast for it. */
  line: '#e4e6ef',
  border: '#868a9f',
  field: '#eeeff5',
  onBrand: '#ffffff',
  /** A tile or track on the brand colour. */
  onBrandWash: 'rgba(255,255,255,0.14)',
  onBrandSoft: '#d6d8f2',
  /** A lighter surface on the brand colour. */
  brandRaised: '#5055a5',
  star: '#c98200',
  dim: 'rgba(0,0,0,0.5)',
  /** Behind the camera and full-screen pictures, and under text that lies over them. */
  dark: '#15161f',
  scrim: 'rgba(0,0,0,0.8)',
  finder: '#ff3b30',
  online: '#3d9e3d',
} as const;

export const chartColors = {
  /** For any series or slices, in order; neighbours differ in lightness as well as in hue. */
  series: [
    colors.brand,
    colors.good,
    colors.star,
    colors.accent,
    colors.danger,
    colors.border,
    colors.goodText,
    '#b48ad6',
  ],
  salesVsTarget: ['#F7A35C', '#7CB5EC'],
  survey: ['#7CB5EC', '#F25C81', '#8085E9', '#F7A35B', '#90EC7D', '#444348'],
} as const;

/** The tiles of the language chooser. */
export const languageColors = {
  Hindi: { ground: '#e8f0fd', ink: '#2e61a9' },
  English: { ground: '#fce8e7', ink: '#a84e4a' },
  Bengali: { ground: '#fdf7df', ink: '#956721' },
  Telugu: { ground: '#e7f4ea', ink: '#176d36' },
  Marathi: { ground: '#eadbfa', ink: '#7425c3' },
  Tamil: { ground: '#fdefe2', ink: '#995e24' },
  Kannada: { ground: '#e4f7fb', ink: '#3b767e' },
  Malayalam: { ground: '#fde7f3', ink: '#b41479' },
  Gujarati: { ground: '#f2f3f5', ink: '#6b6d6f' },
  Urdu: { ground: '#e8f0fd', ink: '#3f6caf' },
} as const;

export const mapColors = { route: '#4286F4', straightLine: '#7F0000' } as const;

/** The 4-point grid: `space(4)` is the 16 at a screen's edge. */
export const space = (steps: number) => steps * 4;

export const radius = { card: 12, control: 10, chip: 16 } as const;

/** The minimum touch target, and the height of a main button. */
export const touch = { min: 44, button: 48 } as const;

export const shadow = { boxShadow: '0 1px 3px rgba(38,40,58,0.10)' } as const;

/** The thin line that divides rows, and sets a bar off from the page. */
export const divider = {
  top: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line },
  bottom: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.line },
} as const;

/** For a control whose frame shows the focus. Only the browser knows this value, so React Native's types lack it. */
export const noFocusRing = { outlineStyle: 'none' as never };

/** Makes a multi-line input as high as its text in the browser, as it is on Android. */
export const growsWithText: object = { fieldSizing: 'content' };

/** Dividers of the chat lists. */
export const GlobalStyles = StyleSheet.create({
  listItemBottomBorderLightS: { borderBottomWidth: 0.5, borderBottomColor: PredefinedColors.bdBlackLight },
  listItemBottomBorderLightM: { borderBottomWidth: 1, borderBottomColor: PredefinedColors.bdBlackLight },
});

export let CustomColors: Readonly<Record<string, string>> = { primaryClr: '#000' };

export const GetCustomColors = () => CustomColors;

export function SetCustomColors(replacement: Readonly<Record<string, string>>) {
  CustomColors = replacement;
  return true;
}

/** The tenant's own colour is stored at sign-in but not applied: the brand colour is the same for all. */
export const setPredefinedColorsBrandPrimary = async () => false;

export const IconNames = { undo: 'ios-undo' } as const;
export const FontFamily = IconNames;
