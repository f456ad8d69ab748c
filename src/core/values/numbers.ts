import { logError } from '@/core/log';

// The first group can be long: a field drops the first comma of "1,250,000" before the second is typed.
const groupedFigure = /^\s*[-+]?\d+(?:,\d{2,3})*,\d{3}(?!,?\d)/;

/** Removes the commas that group a figure's digits: "1,20,500.50" becomes "120500.50". A list such as "1,2" keeps its. */
export const ungrouped = (text: string) => text.replace(groupedFigure, (figure) => figure.replaceAll(',', ''));

/** The number at the start of a text, as in "1,250.50" or "12 kg"; NaN where there is none. */
export const readNumber = (text: string) => Number.parseFloat(ungrouped(text));

/**
 * Reads a number off the start of the value and rounds it; 0 where there is none.
 * "ceil" and "floor" then act on the rounded number: 12.004 to 2 digits and "ceil" gives 12.
 */
export function GetRoundOffValue(
  value: number | string | null | undefined,
  digits = 2,
  mode: '' | 'ceil' | 'floor' = '',
): number {
  try {
    const number = typeof value === 'number' ? value : readNumber(String(value));
    const rounded = Number(number.toFixed(digits)) || 0;
    return mode ? Math[mode](rounded) : rounded;
  } catch (error) {
    logError(error, 'GetRoundOffValue');
    return value as number;
  }
}

const thousands = /\B(?=(\d{3})+$)/g;
const lakhs = /\B(?=(\d{2})*\d{3}$)/g;

/** Stands in place of a figure that isn't known: while it loads, and when it couldn't be loaded. */
export const unknownFigure = '–';

/**
 * An amount for display: grouped in lakhs for rupees and in thousands otherwise, with two decimals unless it is whole.
 * A no-break space keeps the symbol on the figure's line. The 'bare' form omits the symbol but keeps the currency's
 * grouping, for a figure shown beside other amounts.
 * List rows call this, and `toLocaleString` is slow on Hermes.
 */
export function amountText(amount: number | string | undefined, currency: string, form?: 'bare'): string {
  if (amount === undefined) return unknownFigure;
  // The backend may have formatted a text already.
  const isFormatted = typeof amount === 'string' && Number.isNaN(Number(amount));
  const figure = isFormatted ? amount : grouped(GetRoundOffValue(amount), currency === '₹' ? lakhs : thousands);
  return form === 'bare' || !currency ? figure : `${currency}\u00a0${figure}`;
}

function grouped(amount: number, groups: RegExp) {
  const [whole = '', cents] = amount.toFixed(2).split('.');
  return `${whole.replace(groups, ',')}${cents === '00' ? '' : `.${cents}`}`;
}

export function getRandomColorF(alpha = 1): string {
  const channel = () => Math.floor(Math.random() * 256);
  return `rgba(${channel()},${channel()},${channel()},${alpha})`;
}
