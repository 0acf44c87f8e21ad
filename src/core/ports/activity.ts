import { EventBus } from '@/core/events';

export interface Activity {
  /** A press is any touch; a click one that has reached something pressable. */
  kind: 'screen' | 'title' | 'bundle' | 'press' | 'click' | 'operation' | 'login' | 'logout';
  name?: string;
  /** How a title or what was clicked is spoken. */
  label?: string;
  /** What else names the clicked thing. */
  props?: Record<string, unknown>;
  /** Where an operation has led. */
  screen?: string;
}

const ACTIVITY = 'ACTIVITY';

/** Tells the listener whatever the customer does. Gives the function that removes it. */
export function addActivityListener(listener: (activity: Activity) => void): () => void {
  return EventBus.subscribe(ACTIVITY, listener, listener);
}

export function reportActivity(activity: Activity) {
  EventBus.publish(ACTIVITY, activity);
}
