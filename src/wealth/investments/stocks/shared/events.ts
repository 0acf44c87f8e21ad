import { AnalyticsCentral } from '@/core/analytics';

/** The action is the screen's path. */
export const report = (action: string, name: string) => AnalyticsCentral.getInstance().sendPiwikEvent('CORVANE', action, name);
