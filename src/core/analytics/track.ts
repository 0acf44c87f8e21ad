import { KovRNAnalyticsCentral, shellHas } from '@/core/shell';
import { EVENT_TYPES, isEventEnabled, type Level } from './level';
import { redact } from './redact';

type Module = typeof KovRNAnalyticsCentral;

/** The way out for everything that tells of the customer. It never fails towards the caller. */
export function send<O extends keyof Module>(operation: O, ...values: Parameters<Module[O]>) {
  sendAsItIs(operation, () => values.map(redact));
}

/** Only for the tokens of other services, which would be worthless when changed. */
export function sendToken<O extends keyof Module>(operation: O, ...values: Parameters<Module[O]>) {
  sendAsItIs(operation, () => values);
}

function sendAsItIs(operation: keyof Module, values: () => unknown[]) {
  try {
    (KovRNAnalyticsCentral[operation] as (...values: unknown[]) => void)(...values());
  } catch {
    console.error(`Analytics: ${operation} failed`);
  }
}

export interface AnalyticsEvent {
  category: string;
  action: string;
  name: string;
  params?: object;
  level?: Level | null;
}

/** Reports what happened. Events with parameters go out only up to the level that is asked for at the time. */
export function track({ category, action, name, params, level }: AnalyticsEvent, keepOrder = false) {
  if (!category || !action || !name) return;
  if (params && !isEventEnabled(level ?? EVENT_TYPES.DEFAULT)) return;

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
