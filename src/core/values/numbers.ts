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

export function getRandomColorF(alpha = 1): string {
  const channel = () => Math.floor(Math.random() * 256);
  return `rgba(${channel()},${channel()},${channel()},${alpha})`;
}
