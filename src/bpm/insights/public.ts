export { barChart } from './service/barChart';
export { loadCharts } from './service/chartsService';
