import { addActivityListener } from '@/core/ports';

/** The session itself ends on the server and in the shell; here the customer's activity is followed. */
export const KovSessionController = {
  /** When the customer was last active. */
  lastActivity: undefined as Date | undefined,

  /** Calls back whenever the customer does something. Gives the function that removes the callback. */
  addSubscription: (callback: () => void) => addActivityListener(() => callback()),

  registerUserActivity() {
    KovSessionController.lastActivity = new Date();
  },
};
