import { logError } from '@/core/log';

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
    const rounded = Number(Number.parseFloat(String(value)).toFixed(digits)) || 0;
    return mode ? Math[mode](rounded) : rounded;
  } catch (error) {
    logError(error, 'GetRoundOffValue');
    return value as number;
  }
}

const thousands = /\B(?=(\d{3})+$)/g;
const lakhs = /\B(?=(\d{2})*\d{3}$)/g;

/**
 * An amount for display: grouped in lakhs for rupees and in thousands otherwise, with two decimals unless it is whole.
 * The 'bare' form omits the symbol but keeps the currency's grouping, for a figure shown beside other amounts.
 * List rows call this, and `toLocaleString` is slow on Hermes.
 */
export function amountText(amount: number | string | undefined, currency: string, form?: 'bare'): string {
  const [whole = '', cents] = GetRoundOffValue(amount).toFixed(2).split('.');
  const grouped = whole.replace(currency === '₹' ? lakhs : thousands, ',');
  const figure = cents === '00' ? grouped : `${grouped}.${cents}`;
  return form === 'bare' || !currency ? figure : `${currency} ${figure}`;
}

export function getRandomColorF(alpha = 1): string {
  const channel = () => Math.floor(Math.random() * 256);
  return `rgba(${channel()},${channel()},${channel()},${alpha})`;
}
