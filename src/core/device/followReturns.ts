import { AppState } from 'react-native';
import { KovEventEmitter, type Subscription } from '@/core/shell';

/**
 * Calls back when the customer returns to our screens: from another app, from the phone's settings, or from a native screen of this
 * app. That can happen twice for one return.
 */
export function followReturns(callback: () => void): Subscription {
  // The shell only reports native screens.
  const shell = KovEventEmitter.createEventEmitterOnResume(callback);
  let wasAway = false;
  const app = AppState.addEventListener('change', (state) => {
    if (state === 'active' && wasAway) callback();
    wasAway = state === 'background'; // iPhones are also "inactive" while a system dialog covers the app
  });
  return {
    remove() {
      shell.remove();
      app.remove();
    },
  };
}
