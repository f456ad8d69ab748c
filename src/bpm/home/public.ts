export { Notifications } from './alerts/Notifications';
export { InsightsHeading } from './insights/Heading';
export { InsightCard } from './insights/InsightCard';
export { Insights } from './insights/Insights';
export { loadInsights, type PeriodCodes } from './insights/insightData';
export { type ComparedPeriod, comparedPeriods, type HomePeriod, homePeriods } from './periods';
export { SalesPerformance } from './sales/SalesPerformance';
export { loadKpiCards } from './summaries/homeSummary';
export { KpiPages } from './summaries/KpiPages';
