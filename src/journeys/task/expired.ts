import { KovError } from '@/core/errors';
import { EventBus } from '@/core/events';
import { KovUser } from '@/core/user';

/** Publish this to ask the customer for a new login. */
export const ACCESS_EXPIRED = 'ACCESS_EXPIRED';

/** If the bank's session has expired, returns a button that leads to a new login. */
export const wayToNewLogin = (error: Error) =>
  (error as KovError).code === KovError.ERROR_CODES.UNAUTHORIZED && KovUser.isUserLoggedIn()
    ? () => EventBus.publish(ACCESS_EXPIRED)
    : undefined;
