import { Insights } from './Insights';

/** The Insights tab of the distributor, field-sales, warehouse and point-of-sale homes. */
export const B2BInsightsList = () => <Insights variant="trade" />;
