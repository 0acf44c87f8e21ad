import { shellHas } from '@/core/shell';
import { redact } from '@/core/shell/redact';
import { sendReport } from '@/core/shell/report';
import { EVENT_TYPES, isEventEnabled, type Level } from './level';

export interface AnalyticsEvent {
  category: string;
  action: string;
  name: string;
  params?: object;
  level?: Level | null;
}

/** Reports an event. Those with parameters have a level, and are dropped when it is above the one that the bank has set. */
export function track({ category, action, name, params, ...event }: AnalyticsEvent, keepOrder = false) {
  if (!category || !action || !name) return;
  const level = event.level ?? (params && EVENT_TYPES.DEFAULT);
  if (params && level && !isEventEnabled(level)) return;

  // Older shells don't have all of these operations, so use the most detailed one that this shell has.
  if (params && keepOrder && shellHas('KovRNAnalyticsCentral', 'sendEventWithPersonalizedVariablesOrdered')) {
    const order = Object.keys(redact(params));
    sendReport('sendEventWithPersonalizedVariablesOrdered', category, action, name, params, order);
  } else if (params && shellHas('KovRNAnalyticsCentral', 'sendEventWithPersonalizedVariables')) {
    sendReport('sendEventWithPersonalizedVariables', category, action, name, params);
  } else {
    sendReport('sendPiwikEvent', category, action, name, level ?? undefined);
  }
}
