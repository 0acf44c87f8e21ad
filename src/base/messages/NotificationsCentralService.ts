import { executeGetPhoneNumbers } from '@/base/passwords/operations';

/** The messages that customers get outside of this application. */
export const NotificationsCentralService = {
  /** The phones to which they go. */
  executeGetPhoneNumbers,
};
