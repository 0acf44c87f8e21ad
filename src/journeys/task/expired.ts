import { customerText, KovError } from '@/core/errors';
import { EventBus } from '@/core/events';
import { KovUser } from '@/core/user';
import { isRefusal, isWrongPassword } from './uncertain';

/** Publish this to ask the customer for a new login. */
export const ACCESS_EXPIRED = 'ACCESS_EXPIRED';

/**
 * If the bank's session has expired, returns a button that leads to a new login. A wrong password may be refused with the same
 * status, but then the customer only has to type it again.
 */
export const wayToNewLogin = (error: Error) =>
  (error as KovError).code === KovError.ERROR_CODES.UNAUTHORIZED && KovUser.isUserLoggedIn() && !isWrongPassword(error)
    ? () => EventBus.publish(ACCESS_EXPIRED)
    : undefined;

/** After a change whose answer got lost, the customer has to read that the outcome is unknown. */
const mayBeDone = (failure: unknown) => failure instanceof KovError && failure.wasChanging === true && !isRefusal(failure);

/**
 * The failure in other words: with an introduction before its message, or with a text of our own. Expired logins and unconfirmed
 * changes stay as they are, because otherwise the customer would only be told to try again.
 */
export const inOtherWords = (failure: unknown, words: { lead: string } | { text: string }): Error =>
  wayToNewLogin(failure as Error) || mayBeDone(failure)
    ? (failure as Error)
    : 'text' in words
      ? new KovError(words.text, { cause: failure })
      : new KovError(words.lead + customerText(failure), { cause: failure, nothingDone: (failure as KovError).nothingDone });
