export { KovBalance } from './KovBalance';
export { KovChartColors } from './KovChartColors';
export { KovBar, KovHorizontalBar } from './KovHorizontalBar';
export { KovLimitBar } from './KovLimitBar';
export { KovPieChart } from './KovPieChart';
export { KovProgressBar } from './KovProgressBar';
