/*
 * Sends the marketplace's analytics events through AnalyticsCentral, with the category prefixed
 * and an event name built from category and label.
 */
import { AnalyticsCentral } from '@/core/analytics';

const E2E_PREFIX = 'E2E';
/**
 * Category "Home" with label "Banner" gives "E2EHome||Banner".
 */
const nameOf = (category: string, label: string) => `${E2E_PREFIX}${category}||${label}`;

/** Each screen has its own event category. */
export const E2EAnalytics = {
  logPage: (category: string, action: string, label: string) =>
    AnalyticsCentral.getInstance().sendPiwikEvent(E2E_PREFIX + category, action, nameOf(category, label)),
  logPageWithParameters: (category: string, action: string, label: string, params: object) =>
    AnalyticsCentral.getInstance().sendPiwikEventWithParameters(E2E_PREFIX + category, action, nameOf(category, label), params),
};
