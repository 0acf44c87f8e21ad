import { AnalyticsCentral } from '@/core/analytics';

/** The action is the screen's path. */
export const reportStocks = (action: string, name: string) =>
  AnalyticsCentral.getInstance().sendPiwikEvent('CORVANE', action, name);
