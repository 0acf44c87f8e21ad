import { AnalyticsCentral } from '@/core/analytics';

export const CENTRAL_INVESTIMENTOS = 'CENTRAL_INVESTIMENTOS';

/** The label is the route's name, unless the event has one of its own. */
export const report = (action: string, label: string) =>
  AnalyticsCentral.getInstance().sendPiwikEvent(CENTRAL_INVESTIMENTOS, action, label);
