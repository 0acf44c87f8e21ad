export { KovBalance, type KovBalanceProps } from './KovBalance';
export { KovChartColors } from './KovChartColors';
export { KovBar, type KovBarProps, KovHorizontalBar, type KovHorizontalBarProps } from './KovHorizontalBar';
export { KovLimitBar, type KovLimitBarProps } from './KovLimitBar';
export { KovPieChart, type KovPieChartProps } from './KovPieChart';
export { KovProgressBar, type KovProgressBarProps } from './KovProgressBar';
