export { AnalyticsCentral } from './AnalyticsCentral';
export { KovPerformance } from './KovPerformance';
export type { Level } from './level';
export { type AnalyticsEvent, track } from './track';
