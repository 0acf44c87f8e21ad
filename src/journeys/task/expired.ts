import { KovError } from '@/core/errors';
import { EventBus } from '@/core/events';
import { KovUser } from '@/core/user';

/** The topic by which a screen asks for a new login. */
export const ACCESS_EXPIRED = 'ACCESS_EXPIRED';

/** The way on after a failure that only a new login mends: the bank no longer knows who is logged in. */
export const wayToNewLogin = (error: Error) =>
  (error as KovError).code === KovError.ERROR_CODES.UNAUTHORIZED && KovUser.isUserLoggedIn()
    ? () => EventBus.publish(ACCESS_EXPIRED)
    : undefined;
