export { Notifications } from './alerts/Notifications';
export { InsightsHeading } from './insights/Heading';
export { InsightCard } from './insights/InsightCard';
export { Insights } from './insights/Insights';
export { loadInsights } from './insights/insightData';
export { type ComparedPeriod, comparedPeriods } from './periods';
