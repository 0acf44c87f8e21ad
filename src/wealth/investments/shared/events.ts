import { AnalyticsCentral } from '@/core/analytics';

export const CENTRAL_INVESTIMENTOS = 'CENTRAL_INVESTIMENTOS';

/** The label is the screen's route name, where the event has none of its own. */
export const report = (action: string, label: string) =>
  AnalyticsCentral.getInstance().sendPiwikEvent(CENTRAL_INVESTIMENTOS, action, label);
