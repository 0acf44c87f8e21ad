import { addActivityListener } from '@/core/ports';

/** Follows what the customer does. The bank ends the session. */
export const KovSessionController = {
  /** When the customer was last active. */
  lastActivity: undefined as Date | undefined,

  /** Calls back whenever the customer does something. Returns a function that removes the callback. */
  addSubscription: (callback: () => void) => addActivityListener(() => callback()),

  registerUserActivity() {
    KovSessionController.lastActivity = new Date();
  },
};
