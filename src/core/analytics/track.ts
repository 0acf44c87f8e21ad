import { shellHas } from '@/core/shell';
import { redact } from '@/core/shell/redact';
import { send } from '@/core/shell/report';
import { EVENT_TYPES, isEventEnabled, type Level } from './level';

export interface AnalyticsEvent {
  category: string;
  action: string;
  name: string;
  params?: object;
  level?: Level | null;
}

/** Reports what happened. Events with parameters go out only up to the level that is asked for at the time. */
export function track({ category, action, name, params, ...event }: AnalyticsEvent, keepOrder = false) {
  if (!category || !action || !name) return;
  const level = event.level ?? (params && EVENT_TYPES.DEFAULT);
  if (params && level && !isEventEnabled(level)) return;

  // Shells differ in how much of an event they take.
  if (params && keepOrder && shellHas('KovRNAnalyticsCentral', 'sendEventWithPersonalizedVariablesOrdered')) {
    const order = Object.keys(redact(params));
    send('sendEventWithPersonalizedVariablesOrdered', category, action, name, params, order);
  } else if (params && shellHas('KovRNAnalyticsCentral', 'sendEventWithPersonalizedVariables')) {
    send('sendEventWithPersonalizedVariables', category, action, name, params);
  } else {
    send('sendPiwikEvent', category, action, name, level?.value);
  }
}
