import { executeGetPhoneNumbers } from '@/base/passwords/operations';

export const NotificationsCentralService = {
  /** The phones that receive the messages. */
  executeGetPhoneNumbers,
};
