import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { PeriodSheet } from '@/core/forms/PeriodSheet';
import { useToday } from '@/core/values/useToday';
import { type HomePeriod, homePeriods } from '../periods';
import { SalesPerformance } from './SalesPerformance';

/** The sales card with a period button of its own. It opens on "Today" at every focus. */
export function SalesByPeriod() {
  const isFocused = useIsFocused();
  const today = useToday();
  const [period, setPeriod] = useState<HomePeriod>(homePeriods[0]);
  // Reset on leaving, so that the return loads today's figures and nothing else.
  if (!isFocused && period !== homePeriods[0]) setPeriod(homePeriods[0]);
  return (
    <SalesPerformance
      period={period}
      today={today}
      enabled={isFocused}
      dailyNamesCompany={false}
      besideTabs={<PeriodSheet periods={homePeriods} value={period} onChange={setPeriod} />}
    />
  );
}
