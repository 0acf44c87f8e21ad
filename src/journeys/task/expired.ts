import { customerText, KovError } from '@/core/errors';
import { EventBus } from '@/core/events';
import { KovUser } from '@/core/user';

/** Publish this to ask the customer for a new login. */
export const ACCESS_EXPIRED = 'ACCESS_EXPIRED';

/** If the bank's session has expired, returns a button that leads to a new login. */
export const wayToNewLogin = (error: Error) =>
  (error as KovError).code === KovError.ERROR_CODES.UNAUTHORIZED && KovUser.isUserLoggedIn()
    ? () => EventBus.publish(ACCESS_EXPIRED)
    : undefined;

/**
 * The failure in other words: with an introduction before its message, or with a text of our own. Expired logins stay as they are,
 * because otherwise the customer could only try again, which doesn't help.
 */
export const inOtherWords = (failure: unknown, words: { lead: string } | { text: string }): Error =>
  wayToNewLogin(failure as Error)
    ? (failure as Error)
    : new KovError('text' in words ? words.text : words.lead + customerText(failure), { cause: failure });
