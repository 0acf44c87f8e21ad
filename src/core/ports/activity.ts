import { EventBus } from '@/core/events';

export interface Activity {
  /** "press" is any touch or key, "click" only one on something that reacts to it. */
  kind: 'screen' | 'title' | 'bundle' | 'press' | 'click' | 'operation' | 'login' | 'logout';
  name?: string;
  /** The spoken label of the title or of what was clicked. */
  label?: string;
  /** The title contains somebody's name, or one that the customer has chosen. */
  isPersonal?: boolean;
  /** Other properties that help to identify what was clicked. */
  props?: Record<string, unknown>;
  /** The screen that an operation has opened. */
  screen?: string;
}

const ACTIVITY = 'ACTIVITY';

/** Calls the listener for everything that the customer does. Returns a function that removes it. */
export function addActivityListener(listener: (activity: Activity) => void): () => void {
  return EventBus.subscribe(ACTIVITY, listener, listener);
}

export function reportActivity(activity: Activity) {
  EventBus.publish(ACTIVITY, activity);
}
