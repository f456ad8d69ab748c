export { InsightsHeading } from './insights/Heading';
export { InsightCard } from './insights/InsightCard';
export { loadInsights } from './insights/insightData';
export { type ComparedPeriod, comparedPeriods } from './periods';
