import { EventBus } from '@/core/events';

export interface Activity {
  kind: 'screen' | 'bundle' | 'press' | 'operation' | 'login' | 'logout';
  name?: string;
}

const ACTIVITY = 'ACTIVITY';

/** Tells the listener whatever the customer does. Gives the function that removes it. */
export function addActivityListener(listener: (activity: Activity) => void): () => void {
  return EventBus.subscribe(ACTIVITY, listener, listener);
}

export function reportActivity(activity: Activity) {
  EventBus.publish(ACTIVITY, activity);
}
