import type { PeriodName } from '@/core/values/periods';

export type HomePeriod = {
  name: PeriodName;
  /** What the backend calls it. */
  code: string;
};

/** A period that is compared with the one before it. */
export type ComparedPeriod = HomePeriod & { previousCode: string; previousLabel: string };

/** The periods of the insights. */
export const comparedPeriods = [
  { name: 'Today', code: 'DTD', previousCode: 'LDTD', previousLabel: 'Yesterday' },
  { name: 'This Week', code: 'WTD', previousCode: 'LWTD', previousLabel: 'Last week' },
  { name: 'This Month', code: 'MTD', previousCode: 'LMTD', previousLabel: 'Last month' },
] as const satisfies readonly ComparedPeriod[];

/** The periods of the dashboard. */
export const homePeriods = [
  ...comparedPeriods,
  { name: 'Last Month', code: 'LMTD' },
] as const satisfies readonly HomePeriod[];
